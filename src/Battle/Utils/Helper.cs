using System.Diagnostics;
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Movement.Velocity;

namespace Ironwake.Utils;

/// <summary>Sides, mirroring and other small questions that every part of the game asks.</summary>
public static class Helper
{
    public static Faction GetOppositeFaction(Faction faction) => faction switch
    {
        Faction.Blues => Faction.Reds,
        Faction.Reds => Faction.Blues,
        _ => throw new ArgumentOutOfRangeException(nameof(faction), faction, null),
    };

    /// <summary>Patrol points that stay in the round and do nothing when they are reached.</summary>
    public static List<PatrolPoint> ConvertVectorsToPatrolPoints(IReadOnlyList<Vector2> positions)
    {
        List<PatrolPoint> points = new(positions.Count);
        foreach (Vector2 position in positions)
            points.Add(new PatrolPoint(position));
        return points;
    }

    /// <summary>Logs each argument that is missing. Only builds with ENABLE_LOGS contain the calls.</summary>
    [Conditional("ENABLE_LOGS")]
    public static void AssertIsNotNull(params ReadOnlySpan<object?> arguments)
    {
        for (int i = 0; i < arguments.Length; i++)
        {
            if (arguments[i] is null)
                Log.Error($"[AssertIsNotNull] Argument {i} is null");
            else if (!arguments[i].Exists())
                Log.Error($"[AssertIsNotNull] Argument {i} is null/missing Nimbus object");
        }
    }

    /// <summary>Half of a whole number; what remains of an odd one is added when rounding up.</summary>
    public static int Half(int number, bool roundUp) => number / 2 + (roundUp ? number % 2 : 0);

    /// <summary>The rotation of a thing that is turned to face the other way.</summary>
    public static Rotation MirrorAcrossYAxis(Rotation rotation) => rotation with { IsMirrored = !rotation.IsMirrored };

    /// <summary>Whether the target lies ahead of the source, which looks to the left when it is mirrored.</summary>
    public static bool IsFacingTarget(Vector2 target, Vector2 source, bool isSourceMirrored) =>
        isSourceMirrored ? target.X < source.X : target.X > source.X;
}
