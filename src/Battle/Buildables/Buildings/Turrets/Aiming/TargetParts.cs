using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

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
