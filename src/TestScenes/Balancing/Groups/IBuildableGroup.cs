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
