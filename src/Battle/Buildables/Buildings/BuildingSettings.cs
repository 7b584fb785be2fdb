using Ironwake.Cruisers.Slots;

namespace Ironwake.Buildables.Buildings;

/// <summary>What a designer sets for every building.</summary>
public record BuildingSettings : BuildableSettings
{
    /// <summary>The menu in which it is found.</summary>
    public required BuildingCategory Category { get; init; }

    public required SlotType SlotType { get; init; }

    /// <summary>The role that its slot should prefer.</summary>
    public BuildingFunction Function { get; init; }

    /// <summary>Whether it goes to the foremost free slot instead of the hindmost.</summary>
    public bool PreferCruiserFront { get; init; }
}
