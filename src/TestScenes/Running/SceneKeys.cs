using Ironwake.Engine.Input;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Lets keys step through the scenes. It outlives them, because many make way for a scene of the game.</summary>
internal sealed class SceneKeys(TestScene first) : SceneComponent
{
    private TestScene _scene = first;

    protected override void OnCreated() => Open(_scene);

    protected override void OnFrame()
    {
        InputState input = GameHost.Current.Input;
        if (input.WasPressed(KeyCode.F5))
            Open(_scene);
        else if (input.WasPressed(KeyCode.PageDown))
            Step(1);
        else if (input.WasPressed(KeyCode.PageUp))
            Step(-1);
    }

    private void Step(int places)
    {
        List<TestScene> scenes = [.. SceneCatalogue.All];
        Open(scenes[(scenes.IndexOf(_scene) + places + scenes.Count) % scenes.Count]);
    }

    private void Open(TestScene scene)
    {
        _scene = scene;
        SceneOpener.Open(scene, isWatched: true);
    }
}
