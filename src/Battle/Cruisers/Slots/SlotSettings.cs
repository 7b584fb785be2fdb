using Ironwake.Buildables.Buildings;

namespace Ironwake.Cruisers.Slots;

/// <summary>What a designer sets for one building place on a hull.</summary>
public sealed record SlotSettings
{
    /// <summary>The kind of building that fits.</summary>
    public SlotType Type { get; init; } = SlotType.Deck;

    /// <summary>The role for which the place is kept; generic places take any.</summary>
    public BuildingFunction Affinity { get; init; }

    /// <summary>
    /// Orders the places along the hull, from the bow. Those next to each other are neighbours. Utility places
    /// come after all others: no booster quickens what stands there.
    /// </summary>
    public float Index { get; init; }

    /// <summary>Forward of the hull's middle, in metres.</summary>
    public float XInM { get; init; }

    /// <summary>Above the water, in metres.</summary>
    public float YInM { get; init; }
}

/// <summary>The kinds of building place on a hull.</summary>
public enum SlotType
{
    Utility = 1,
    Mast = 2,
    Bow = 3,
    Platform = 4,
    Deck = 5,
}

/// <summary>What a building needs of a slot.</summary>
public sealed record SlotSpecification(SlotType SlotType, BuildingFunction BuildingFunction, bool PreferFromFront);
