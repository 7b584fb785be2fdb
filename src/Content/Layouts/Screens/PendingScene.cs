using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts.Screens;

// PENDING(issue 16): stands in for scenes and screens that aren't built yet, and goes with the last of them.
internal sealed class PendingScene : SceneComponent
{
    public static void Build(Scene scene) => scene.Create("Pending").AddComponent<PendingScene>();

    /// <summary>An empty screen with a way back.</summary>
    public static T Screen<T>(SceneComponent parent) where T : ScreenController, new()
    {
        ScreenFrame frame = new(parent, typeof(T).Name);
        T screen = frame.Attach(new T());
        frame.AddBack(new CanvasGroupButton()).Initialise(soundPlayer: new Silent(), screen.Cancel);
        return screen;
    }

    protected override void OnFirstFrame()
    {
        Scene scene = SceneObject.Scene!;
        SceneNavigator.SceneLoaded(scene.Name);
        if (ScreensSceneGod.Instance is { } menus)
        {
            menus.GoStraightToTrashScreen(DataProvider.GameModel.SelectedLevel);
            GameHost.Current.Scenes.UnloadAsync(scene).Forget("Unloading a stand-in");
        }
        else
        {
            SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
        }
    }

    private sealed class Silent() : UI.Sound.Players.SingleSoundPlayer(new Utils.PlatformAbstractions.Audio.SilentAudioSource());
}
