using Ironwake.Scenes.Test.Balancing.Spawners;

namespace Ironwake.Scenes.Test.Balancing.Groups;

/// <summary>What a scene says about a row: of what, how many and how close.</summary>
internal abstract class BuildableGroupController(IPrefabKey buildableKey, int numOfBuildables)
{
    /// <summary>From one member to the next, in their widths.</summary>
    public float SpacingMultiplier { get; init; } = BuildableSpawner.DEFAULT_SPACING_MULTIPLIER;

    public BuildableGroup Initialise(Helper helper, BuildableInitialisationArgs args, Vector2 spawnPosition) =>
        new BuildableGroup(buildableKey, numOfBuildables, CreateSpawner(helper), args, spawnPosition, SpacingMultiplier);

    protected abstract BuildableSpawner CreateSpawner(Helper helper);
}

internal sealed class BuildingGroupController(BuildingKey key, int numOfBuildables) : BuildableGroupController(key, numOfBuildables)
{
    protected override BuildableSpawner CreateSpawner(Helper helper) => new BuildingSpawner(helper);
}

internal sealed class UnitGroupController(UnitKey key, int numOfBuildables) : BuildableGroupController(key, numOfBuildables)
{
    protected override BuildableSpawner CreateSpawner(Helper helper) => new UnitSpawner(helper);
}
