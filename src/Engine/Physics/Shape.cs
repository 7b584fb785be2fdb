using System.Numerics;
using static Ironwake.Engine.Plane2D;

namespace Ironwake.Engine.Physics;

/// <summary>
/// An outline that overlaps others: it makes contacts and answers queries while it runs. Its layer is that of its
/// scene object. Where it is and how big can be asked at any time, also on inactive objects and templates.
/// </summary>
public abstract partial class Shape : SceneComponent
{
    private static int _lastId;

    private Vector2[] _localPoints = [];
    private float _localRadius;

    // The outline in the world, worked out anew after the pose or the form has changed.
    private Vector2[] _points = [];
    private float _radius;
    private Box _box;
    private int _poseVersion;
    private bool _isOutdated = true;

    /// <summary>A mark for the game's own use. Nothing here is solid, so every shape lets others pass.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>Narrows down whom the shape makes contacts with, from the next step on.</summary>
    public ContactFilter Filter
    {
        get;
        set
        {
            field = value;
            if (IsRunning)
                Reclassify();
        }
    }

    /// <summary>The smallest upright rectangle around the shape, in the world.</summary>
    public Rect Bounds
    {
        get
        {
            Refresh();
            return Rect.FromCorners(_box.Min, _box.Max);
        }
    }

    /// <summary>The nearest body on the shape's object or above it.</summary>
    public Body? Body
    {
        get
        {
            for (SceneObject? at = SceneObject; at is not null; at = at.Parent)
            {
                if (at.Body is { IsGone: false } body)
                    return body;
            }

            return null;
        }
    }

    /// <summary>Tells shapes apart and puts them in order: the first that was made has the lowest.</summary>
    internal int Id { get; } = ++_lastId;

    /// <summary>Grows whenever the outline is worked out anew, by the furthest that any point of it has gone.</summary>
    internal double Travel { get; private set; }

    internal Box Box
    {
        get
        {
            Refresh();
            return _box;
        }
    }

    internal Outline Outline
    {
        get
        {
            Refresh();
            return new Outline(_points, _radius);
        }
    }

    /// <summary>The point of the shape that is nearest to <paramref name="target"/>: the target itself if it lies inside.</summary>
    public Vector2 ClosestPoint(Vector2 target) => Outline.ClosestPoint(target);

    /// <summary>Sets the form in the object's own frame: corners, and the distance around them that belongs to the shape.</summary>
    private protected void SetForm(ReadOnlySpan<Vector2> points, float radius)
    {
        if (points.Length != _localPoints.Length)
        {
            _localPoints = new Vector2[points.Length];
            _points = new Vector2[points.Length];
        }

        points.CopyTo(_localPoints);
        _localRadius = radius;
        _isOutdated = true;
        if (IsRunning)
            QueueMove();
    }

    private void Refresh()
    {
        if (_isOutdated || _poseVersion != Transform.Version)
            WorkOutOutline();
    }

    private void WorkOutOutline()
    {
        Matrix3x2 pose = Transform.LocalToWorld;
        float furthestSquared = 0;
        for (int i = 0; i < _points.Length; i++)
        {
            Vector2 point = Vector2.Transform(_localPoints[i], pose);
            furthestSquared = float.MaxNative(furthestSquared, Square(point - _points[i]));
            _points[i] = point;
        }

        Vector2 scale = Vector2.Abs(Transform.Scale);
        float radius = _localRadius * float.MaxNative(scale.X, scale.Y);
        Travel += MathF.Sqrt(furthestSquared) + MathF.Abs(radius - _radius);
        _radius = radius;

        _box = Box.Around(_points, radius);
        _poseVersion = Transform.Version;
        _isOutdated = false;
    }
}
