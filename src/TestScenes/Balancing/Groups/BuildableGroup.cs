using Ironwake.Scenes.Test.Balancing.Spawners;

namespace Ironwake.Scenes.Test.Balancing.Groups;

/// <summary>A row of buildables of one kind.</summary>
internal sealed class BuildableGroup
{
    private readonly List<IBuildable> _aliveBuildables;

    public BuildableGroup(
        IPrefabKey buildableKey,
        int numOfBuildables,
        BuildableSpawner spawner,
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

    /// <summary>Raised when the last member has gone.</summary>
    public event EventHandler? BuildablesDestroyed;

    public IPrefabKey BuildableKey { get; }

    /// <summary>How many there were at first.</summary>
    public int NumOfBuildables { get; }

    /// <summary>Those that are left.</summary>
    public IReadOnlyList<IBuildable> Buildables => _aliveBuildables;

    private void OnBuildableDestroyed(object? sender, DestroyedEventArgs e)
    {
        if (_aliveBuildables.Remove((IBuildable)e.DestroyedTarget) && _aliveBuildables.Count == 0)
            BuildablesDestroyed?.Invoke(this, EventArgs.Empty);
    }
}
