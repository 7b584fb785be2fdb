using System.Numerics;
using System.Runtime.CompilerServices;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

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

        // A sector shield slopes away from its middle, so there is nothing at that height nearer by.
        if (width <= TargetCutoffWidthInM || target is SectorShieldController)
            return position;

        float inwards = width / 2 - TargetBufferInM;
        position.X += position.X >= sourcePosition.X ? -inwards : inwards;
        return position;
    }
}

/// <summary>The places of one target that weapons look at: markers to aim at, and further shapes that can be hit.</summary>
internal sealed class TargetParts
{
    private const float LeastWeight = 0.01f;

    private readonly PreferredAimTarget[] _markers;
    private readonly Shape[] _shapes;
    private readonly Shape[] _ownShapes;

    public TargetParts(ITarget target, SceneObject root)
    {
        _ownShapes = [.. root.GetComponents<Shape>()];
        _markers = [.. root.GetComponentsInChildren<PreferredAimTarget>(includeInactive: true)
            .Where(marker => IsPartOf(target, marker))];
        _shapes = [.. root.GetComponentsInChildren<TargetProxy>(includeInactive: true)
            .Where(proxy => IsPartOf(target, proxy))
            .Select(proxy => proxy.GetComponent<Shape>())
            .OfType<Shape>()];
    }

    public bool HasShapes => _shapes.Length > 0;

    /// <summary>False once a part has been destroyed, so that the parts have to be looked up again.</summary>
    public bool IsComplete
    {
        get
        {
            foreach (PreferredAimTarget marker in _markers)
            {
                if (marker.IsGone)
                    return false;
            }

            foreach (Shape shape in _shapes)
            {
                if (shape.IsGone)
                    return false;
            }

            return true;
        }
    }

    /// <summary>The nearest marker at work that is at least so far away.</summary>
    public Vector2? FindMarker(Vector2 sourcePosition, float minDistanceInM)
    {
        NearestPoint nearest = new(sourcePosition, minDistanceInM);
        foreach (PreferredAimTarget marker in _markers)
        {
            if (marker.IsRunning)
                nearest.Add(marker.AimPoint);
        }

        return nearest.Point;
    }

    /// <summary>The nearest point of the shapes at work that is at least so far away.</summary>
    public Vector2? FindPoint(Vector2 sourcePosition, float minDistanceInM) => FindPoint(_shapes, sourcePosition, minDistanceInM);

    /// <summary>The point itself if the shapes on the target's own object cover it, or else the nearest that they do.</summary>
    public Vector2 MoveOntoBody(Vector2 point) => FindPoint(_ownShapes, point, minDistanceInM: 0) ?? point;

    /// <summary>The middle of all shapes at work, of which big ones count more.</summary>
    public Vector2? FindCentre()
    {
        Vector2 sum = Vector2.Zero;
        float weights = 0;
        foreach (Shape shape in _shapes)
        {
            if (!shape.IsRunning)
                continue;

            Rect bounds = shape.Bounds;
            float weight = MathF.Max(LeastWeight, bounds.Size.X * bounds.Size.Y);
            sum += weight * bounds.Centre;
            weights += weight;
        }

        return weights > 0 ? sum / weights : null;
    }

    private static Vector2? FindPoint(Shape[] shapes, Vector2 sourcePosition, float minDistanceInM)
    {
        NearestPoint nearest = new(sourcePosition, minDistanceInM);
        foreach (Shape shape in shapes)
        {
            if (shape.IsRunning)
                nearest.Add(shape.ClosestPoint(sourcePosition));
        }

        return nearest.Point;
    }

    // What stands on a cruiser are targets of their own, with parts of their own.
    private static bool IsPartOf(ITarget target, SceneComponent part) =>
        part.SceneObject.GetComponentInParents<ITarget>(includeInactive: true) == target;

    private struct NearestPoint(Vector2 sourcePosition, float minDistanceInM)
    {
        private readonly float _minSquared = minDistanceInM * minDistanceInM;
        private float _nearestSquared = float.PositiveInfinity;

        public Vector2? Point { get; private set; }

        public void Add(Vector2 point)
        {
            float squared = Vector2.DistanceSquared(sourcePosition, point);
            if (squared < _minSquared || squared >= _nearestSquared)
                return;

            _nearestSquared = squared;
            Point = point;
        }
    }
}
