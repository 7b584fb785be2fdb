using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene;

/// <summary>A button for each side that takes the camera to its cruiser.</summary>
public class CaptainsNavigationButtonsPanel : Highlightable
{
    public required CanvasGroupButton PlayerCruiserButton { get; init; }

    public required CanvasGroupButton AICruiserButton { get; init; }

    public virtual void Initialise(IBroadcastingFilter enabledFilter, ICameraFocuser focuser, SingleSoundPlayer? soundPlayer)
    {
        PlayerCruiserButton.Initialise(soundPlayer, focuser.FocusOnLeftCruiser);
        AICruiserButton.Initialise(soundPlayer, focuser.FocusOnRightCruiser);
        _ = new FilterToggler(enabledFilter, PlayerCruiserButton, AICruiserButton);
    }
}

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
