/*
 * Finds the concrete scene families of this assembly by reflection and gathers their scenes into
 * one sorted list, which is made at first use and kept. A new family needs no registration, only a
 * constructor without parameters.
 */
namespace Ironwake.Scenes.Test.Running;

/// <summary>The scenes of all families, in the order of their names.</summary>
internal static class SceneCatalogue
{
    public static IReadOnlyList<TestScene> All => field ??= Collect();

    public static List<TestScene> BeginningWith(string prefix)
    {
        List<TestScene> scenes = [.. All.Where(scene => scene.Name.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))];
        // Callers never get an empty list, so a mistyped prefix cannot pass as a check of nothing.
        return scenes.Count > 0 ? scenes : throw new FormatException($"No scene's name begins with \"{prefix}\".");
    }

    private static List<TestScene> Collect()
    {
        StaticData.Initialise();
        List<TestScene> scenes =
        [
            .. typeof(SceneFamily).Assembly.GetTypes()
                .Where(type => type.IsSubclassOf(typeof(SceneFamily)) && !type.IsAbstract)
                .SelectMany(type => ((SceneFamily)Activator.CreateInstance(type)!).Describe())
                .OrderBy(scene => scene.Name, StringComparer.OrdinalIgnoreCase),
        ];
        // Names have to be unique because SceneOpener registers and loads scenes by them.
        return scenes.GroupBy(scene => scene.Name).FirstOrDefault(namesakes => namesakes.Count() > 1) is { } twice
            ? throw new InvalidOperationException($"Two scenes are called \"{twice.Key}\".")
            : scenes;
    }
}
