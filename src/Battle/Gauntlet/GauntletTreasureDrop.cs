using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Gauntlet;

/// <summary>Where the carriers of treasure lose it. Whoever runs the battle makes crates of what is dropped.</summary>
public static class GauntletTreasureDrop
{
    /// <summary>Crates begin above the water, also those of a ship.</summary>
    private const float LowestYInM = -0.8f;

    /// <summary>Tells the place and the number of crates that were dropped together.</summary>
    public static event Action<Vector2, int>? Dropped;

    public static void SpawnCrateFrom(ITarget carrier) => SpawnCrateAt(carrier.Position);

    public static void SpawnCrateAt(Vector2 position) => SpawnCrates([position]);

    /// <summary>Drops crates as one bundle, in the middle of the places where they hung.</summary>
    public static void SpawnCrates(IReadOnlyList<Vector2>? positions)
    {
        if (positions is not { Count: > 0 })
            return;

        Vector2 middle = positions.Aggregate(Vector2.Add) / positions.Count;
        Dropped?.Invoke(middle with { Y = MathF.Max(middle.Y, LowestYInM) }, positions.Count);
    }
}

/// <summary>Marks the units that carry treasure. Nobody lets them block the way.</summary>
public interface IGauntletTreasureCarrier;
