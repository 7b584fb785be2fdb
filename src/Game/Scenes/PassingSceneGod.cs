using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Utils;

namespace Ironwake.Scenes;

/// <summary>The god of a scene that the player only watches and then leaves, once. Escape, Space and Return leave it too.</summary>
public abstract class PassingSceneGod : SceneComponent
{
    private bool _hasLeft;

    protected static GameModel Game => DataProvider.GameModel;

    protected string SceneName => SceneObject.Scene!.Name;

    /// <summary>Prepares the scene before it is first seen.</summary>
    protected abstract void Begin();

    /// <summary>Goes on to whatever follows.</summary>
    protected abstract void Leave();

    protected static void GoToMenus(string reason, bool stopMusic)
    {
        SceneNavigator.StartScreensCatalogPrewarm(reason);
        SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic);
    }

    protected void Done()
    {
        if (_hasLeft)
            return;

        _hasLeft = true;
        Leave();
    }

    protected override void OnFirstFrame()
    {
        // First the ways out, so that a scene that fails to begin can still be left.
        SceneObject.AddComponent(new EscapeHandler(Done));
        SceneNavigator.SceneLoaded(SceneName);
        Begin();
    }

    protected override void OnFrame()
    {
        InputState input = GameHost.Current.Input;
        if (input.WasReleased(KeyCode.Space) || input.WasReleased(KeyCode.Return))
            Done();
    }
}

/// <summary>Runs the credits, until a press anywhere leads back to the menus.</summary>
public sealed class CreditsSceneGod : PassingSceneGod, IPointerDown
{
    public void OnPointerDown(PointerEvent pointer) => Done();

    protected override void Begin() => LandingSceneGod.MusicPlayer?.PlayCreditsMusic().Forget("The credits' music");

    protected override void Leave() => GoToMenus("CreditsSceneGod.Exit", stopMusic: true);
}
