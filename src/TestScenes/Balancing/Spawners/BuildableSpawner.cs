namespace Ironwake.Scenes.Test.Balancing.Spawners;

/// <summary>Makes rows of one kind of buildable. Each member is started and made known to the enemy.</summary>
internal abstract class BuildableSpawner(Helper helper)
{
    public const float DEFAULT_SPACING_MULTIPLIER = 1.2f;

    /// <summary>The row begins at the position and grows backwards, away from where its side faces.</summary>
    /// <param name="spacingMultiplier">From one to the next, in their widths.</param>
    public List<IBuildable> SpawnBuildables(
        IPrefabKey buildableKey, int numOfBuildables, BuildableInitialisationArgs args, Vector2 spawnPosition, float spacingMultiplier)
    {
        float backwards = args.ParentCruiserFacingDirection == Direction.Right ? -1 : 1;
        List<IBuildable> buildables = [];
        for (int i = 0; i < numOfBuildables; i++)
        {
            IBuildable buildable = SpawnBuildable(buildableKey, spawnPosition);
            helper.Begin(buildable, args);
            spawnPosition.X += backwards * buildable.Size.X * spacingMultiplier;
            buildables.Add(buildable);
        }

        return buildables;
    }

    protected static IBuildable Copy(IBuildableWrapper<IBuildable> prefab, Vector2 position)
    {
        SceneObject copy = prefab.WrapperObject.Template!.Instantiate();
        copy.Transform.Position2D = position;
        return copy.GetRequiredComponentInChildren<IBuildable>();
    }

    protected abstract IBuildable SpawnBuildable(IPrefabKey buildableKey, Vector2 position);
}
