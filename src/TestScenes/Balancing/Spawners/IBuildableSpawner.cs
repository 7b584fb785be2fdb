namespace Ironwake.Scenes.Test.Balancing.Spawners;

/// <summary>Makes rows of one kind of buildable.</summary>
internal interface IBuildableSpawner
{
    /// <summary>The row begins at the position and grows backwards, away from where its side faces.</summary>
    /// <param name="spacingMultiplier">From one to the next, in their widths.</param>
    List<IBuildable> SpawnBuildables(
        IPrefabKey buildableKey, int numOfBuildables, BuildableInitialisationArgs args, Vector2 spawnPosition, float spacingMultiplier);
}
