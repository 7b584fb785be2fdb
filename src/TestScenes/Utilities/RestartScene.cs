namespace Ironwake.Scenes.Test.Utilities;

/// <summary>Gives a scene the button that begins it anew.</summary>
internal sealed class RestartScene : SceneComponent
{
    public void Restart()
    {
        SceneDirector scenes = GameHost.Current.Scenes;
        scenes.LoadAsync(scenes.Active.Name).Forget("Restarting the scene");
    }
}
