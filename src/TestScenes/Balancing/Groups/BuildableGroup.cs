using Ironwake.Scenes.Test.Balancing.Spawners;

namespace Ironwake.Scenes.Test.Balancing.Groups;

internal sealed class BuildableGroup : IBuildableGroup
{
    private readonly List<IBuildable> _aliveBuildables;

    public BuildableGroup(
        IPrefabKey buildableKey,
        int numOfBuildables,
        IBuildableSpawner spawner,
        BuildableInitialisationArgs args,
        Vector2 spawnPosition,
        float spacingMultiplier)
    {
        BuildableKey = buildableKey;
        NumOfBuildables = numOfBuildables;
        _aliveBuildables = spawner.SpawnBuildables(buildableKey, numOfBuildables, args, spawnPosition, spacingMultiplier);
        foreach (IBuildable buildable in _aliveBuildables)
            buildable.Destroyed += OnBuildableDestroyed;
    }

    public event EventHandler? BuildablesDestroyed;

    public IPrefabKey BuildableKey { get; }

    public int NumOfBuildables { get; }

    public IReadOnlyList<IBuildable> Buildables => _aliveBuildables;

    public void DestroyAllBuildables()
    {
        foreach (IBuildable buildable in _aliveBuildables.ToArray())
            buildable.Destroy();
    }

    private void OnBuildableDestroyed(object? sender, DestroyedEventArgs e)
    {
        if (_aliveBuildables.Remove((IBuildable)e.DestroyedTarget) && _aliveBuildables.Count == 0)
            BuildablesDestroyed?.Invoke(this, EventArgs.Empty);
    }
}
