using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;

namespace Ironwake.Content.Layouts.Screens;

// PENDING(issue 17): stands in for screens that aren't built yet, and goes with the last of them.
internal static class PendingScene
{
    /// <summary>An empty screen with a way back.</summary>
    public static T Screen<T>(SceneComponent parent) where T : ScreenController, new()
    {
        ScreenFrame frame = new(parent, typeof(T).Name);
        T screen = frame.Attach(new T());
        frame.AddBack(new CanvasGroupButton()).Initialise(soundPlayer: new Silent(), screen.Cancel);
        return screen;
    }

    private sealed class Silent() : UI.Sound.Players.SingleSoundPlayer(new Utils.PlatformAbstractions.Audio.SilentAudioSource());
}
