using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.Cameras;
using Ironwake.UI.Filters;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Navigation;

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
