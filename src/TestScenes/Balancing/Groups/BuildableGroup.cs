using Ironwake.Scenes.Test.Balancing.Spawners;

namespace Ironwake.Scenes.Test.Balancing.Groups;

/// <summary>A row of buildables of one kind.</summary>
internal interface IBuildableGroup
{
    /// <summary>Raised when the last member has gone.</summary>
    event EventHandler? BuildablesDestroyed;

    IPrefabKey BuildableKey { get; }

    /// <summary>How many there were at first.</summary>
    int NumOfBuildables { get; }

    /// <summary>Those that are left.</summary>
    IReadOnlyList<IBuildable> Buildables { get; }

    void DestroyAllBuildables();
}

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
