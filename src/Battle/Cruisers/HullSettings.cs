using Ironwake.Buildables.Boost;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Cruisers;

/// <summary>What a designer sets for a hull.</summary>
public record HullSettings
{
    /// <summary>The stem of the hull's name and description in the texts.</summary>
    public required string StringKeyBase { get; init; }

    /// <summary>The body kits that fit are those for this type.</summary>
    public HullType HullType { get; init; } = HullType.None;

    public required float MaxHealth { get; init; }

    /// <summary>The drones with which a battle begins.</summary>
    public int NumOfDrones { get; init; } = 4;

    /// <summary>How high the hull's middle lies, in metres.</summary>
    public float YAdjustmentInM { get; init; }

    /// <summary>Whether the cruiser lies in fog without any building that makes it.</summary>
    public bool StartsWithFogOfWar { get; init; }

    public IReadOnlyList<BoostStats> Boosts { get; init; } = [];

    public IReadOnlyList<SlotSettings> Slots { get; init; } = [];

    /// <summary>Half the height of the view that frames the hull, in metres; 0 leaves it to the camera.</summary>
    public float FocusOrthographicSizeOverride { get; init; }

    /// <summary>The same for the view of its end.</summary>
    public float DeathOrthographicSizeOverride { get; init; }

    /// <summary>Where the hull's picture stands on the screen before the battle.</summary>
    public float TrashTalkScreenX { get; init; } = 480;

    public float TrashTalkScreenY { get; init; } = -28;
}

/// <summary>A boost that a hull grants to its whole side.</summary>
/// <param name="BoostAmount">The factor; 1 changes nothing.</param>
public sealed record BoostStats(BoostType BoostType, float BoostAmount = 1);
