namespace Ironwake.Buildables;

/// <summary>Something that drones build.</summary>
public interface IBuildable : ITarget
{
    /// <summary>The name in the player's language.</summary>
    string Name { get; }

    /// <summary>The name of the template.</summary>
    string PrefabName { get; }

    int NumOfDronesRequired { get; }

    float BuildTimeInS { get; }
}
