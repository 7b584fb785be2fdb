namespace Ironwake.Scenes;

// PENDING(issue 15): all of it.
public static class SceneNavigator
{
    public static void GoToScene(string sceneName, bool stopMusic) { }

    public static void SceneLoaded(string sceneName) { }
}
