/*
 * Joins a click to the screen's own Cancel, which the base class's Initialise receives as the
 * action.
 */
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Takes a screen's way back.</summary>
public sealed class CancelButton : CanvasGroupButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, ScreenController screen) => Initialise(soundPlayer, screen.Cancel, screen);
}
