using Ironwake.UI.Cameras;
using Ironwake.UI.Filters;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Navigation;

/// <summary>Buttons that take the camera to either cruiser or show the whole battle.</summary>
public sealed class NavigationButtonsPanel : CaptainsNavigationButtonsPanel
{
    public required CanvasGroupButton OverviewButton { get; init; }

    public override void Initialise(IBroadcastingFilter enabledFilter, ICameraFocuser focuser, SingleSoundPlayer? soundPlayer)
    {
        base.Initialise(enabledFilter, focuser, soundPlayer);
        OverviewButton.Initialise(soundPlayer, focuser.FocusOnOverview);
        _ = new FilterToggler(enabledFilter, OverviewButton);
    }
}
