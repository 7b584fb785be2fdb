namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>A screen or panel with one saved game.</summary>
internal sealed class GalleryScene(string name, GallerySave save, Func<GalleryStage, Task> open) : TestScene(name)
{
    /// <summary>Ends when the screen that was built last is there.</summary>
    public Task Opening { get; private set; } = Task.CompletedTask;

    /// <summary>Faults and warnings with one of these in them are meant to be.</summary>
    public IReadOnlyList<string> Excused { get; init; } = [];

    public override SceneComponent Build(Stage stage)
    {
        stage.ShowsPanel = false;
        GallerySaves.Load(save);
        Opening = open(new GalleryStage(stage.Scene));
        Opening.Forget($"Opening {Name}");
        return new SandboxTestGod();
    }
}
