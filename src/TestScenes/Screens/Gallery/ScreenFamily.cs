namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>Puts screens into the gallery. Every class that derives from it is found by itself.</summary>
internal abstract class ScreenFamily() : SceneFamily(Prefix)
{
    private const string Prefix = "Screens";

    /// <summary>"Screens/NAME", with a new saved game.</summary>
    /// <param name="excused">Parts of faults and warnings that are meant to be, such as the id of a panel that waits off the screen.</param>
    protected static TestScene Screen(string name, Func<GalleryStage, Task> open, params string[] excused) =>
        new GalleryScene($"{Prefix}/{name}", GallerySave.New, open) { Excused = excused };

    /// <inheritdoc cref="Screen(string, Func{GalleryStage, Task}, string[])"/>
    protected static TestScene Screen(string name, Action<GalleryStage> open, params string[] excused) => Screen(name, AtOnce(open), excused);

    /// <summary>"Screens/NAME", with a full saved game.</summary>
    protected static TestScene Full(string name, Func<GalleryStage, Task> open, params string[] excused) =>
        new GalleryScene($"{Prefix}/{name}", GallerySave.Full, open) { Excused = excused };

    /// <summary>"Screens/NAME" with a new saved game, and "Screens/NAME/Full" with a full one.</summary>
    protected static TestScene[] NewAndFull(string name, Func<GalleryStage, Task> open, params string[] excused) =>
        [Screen(name, open, excused), Full($"{name}/Full", open, excused)];

    /// <inheritdoc cref="NewAndFull(string, Func{GalleryStage, Task}, string[])"/>
    protected static TestScene[] NewAndFull(string name, Action<GalleryStage> open, params string[] excused) =>
        NewAndFull(name, AtOnce(open), excused);

    private static Func<GalleryStage, Task> AtOnce(Action<GalleryStage> open) => stage =>
    {
        open(stage);
        return Task.CompletedTask;
    };
}
