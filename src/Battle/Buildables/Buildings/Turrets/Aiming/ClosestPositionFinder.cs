using System.Numerics;
using System.Runtime.CompilerServices;
using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>
/// Chooses the point of a target to shoot at. The middle is a poor one for a long hull: a shell would fly over its
/// near end. Places marked by the designer go first, then the shapes by which a large target can be hit.
/// </summary>
public static class ClosestPositionFinder
{
    private const float TargetCutoffWidthInM = 3;
    private const float TargetBufferInM = 1;
    private const float MinSafeAimDistanceInM = 2;

    // What sticks out towards the source, nearer than this part of the way to the middle, is no place to aim at.
    private const float ForwardOutlierDistanceFraction = 0.5f;

    private static readonly ConditionalWeakTable<SceneObject, TargetParts> KnownParts = [];

    /// <summary>Where a barrel aims.</summary>
    public static Vector2 FindClosestAttackablePosition(ITarget target, Vector2 sourcePosition)
    {
        if (FindParts(target) is not { } parts)
            return FindNearEdge(target, sourcePosition);
        if (parts.FindMarker(sourcePosition, MinSafeAimDistanceInM) is { } marker)
            return marker;
        if (!parts.HasShapes)
        {
            // A bow may be lower than the hull's middle, and shots from the water would pass over it.
            Vector2 nearEdge = FindNearEdge(target, sourcePosition);
            return target.TargetType == TargetType.Cruiser ? parts.MoveOntoBody(nearEdge) : nearEdge;
        }
        if (parts.FindCentre() is not { } centre)
            return target.Position;

        float minDistance = MathF.Max(
            MinSafeAimDistanceInM, ForwardOutlierDistanceFraction * Vector2.Distance(sourcePosition, centre));
        Vector2 aimPoint = parts.FindPoint(sourcePosition, minDistance) ?? centre;
        return target.TargetType == TargetType.Aircraft ? aimPoint : aimPoint with { Y = centre.Y };
    }

    /// <summary>Where a projectile that homes in will hit.</summary>
    public static Vector2 FindClosestHitPoint(ITarget target, Vector2 sourcePosition)
    {
        if (FindParts(target) is not { } parts)
            return target.Position;

        return parts.FindMarker(sourcePosition, minDistanceInM: 0)
            ?? parts.FindPoint(sourcePosition, minDistanceInM: 0)
            ?? target.Position;
    }

    /// <summary>The nearest place marked by the designer, or else the fallback.</summary>
    public static Vector2 FindPreferredAimOr(ITarget target, Vector2 sourcePosition, Vector2 fallback) =>
        FindParts(target)?.FindMarker(sourcePosition, minDistanceInM: 0) ?? fallback;

    /// <summary>Forgets what targets are made of. Call it when a target gets new shapes; those of a past battle go by themselves.</summary>
    public static void ClearProxyColliderCache() => KnownParts.Clear();

    private static TargetParts? FindParts(ITarget target)
    {
        if (target.StageObject is not { } root)
            return null;
        if (KnownParts.TryGetValue(root, out TargetParts? known) && known.IsComplete)
            return known;

        TargetParts parts = new(target, root);
        KnownParts.AddOrUpdate(root, parts);
        return parts;
    }

    private static Vector2 FindNearEdge(ITarget target, Vector2 sourcePosition)
    {
        Vector2 position = target.Position;
        float width = target.Size.X;
        if (width <= TargetCutoffWidthInM)
            return position;

        float inwards = width / 2 - TargetBufferInM;
        position.X += position.X >= sourcePosition.X ? -inwards : inwards;
        return position;
    }
}
