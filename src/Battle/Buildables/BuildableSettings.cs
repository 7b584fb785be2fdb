using Ironwake.Buildables.Boost;
using Ironwake.UI.Sound;

namespace Ironwake.Buildables;

/// <summary>What a designer sets for everything that drones build.</summary>
public record BuildableSettings
{
    /// <summary>The name by which texts and build buttons know the kind.</summary>
    public required string KeyName { get; init; }

    public required float MaxHealth { get; init; }

    /// <summary>The drones that it takes to build it in time.</summary>
    public required int NumOfDronesRequired { get; init; }

    /// <summary>Seconds to build with the required drones at build speed 1.</summary>
    public required float BuildTimeInS { get; init; }

    /// <summary>The boosts of a whole cruiser that work on it.</summary>
    public IReadOnlyList<BoostType> BoostTypes { get; init; } = [];

    /// <summary>The announcement when it is complete.</summary>
    public CompletedSound CompletedSound { get; init; } = CompletedSound.None;
}
