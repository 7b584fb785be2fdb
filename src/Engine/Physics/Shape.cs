using System.Numerics;
using static Ironwake.Engine.Plane2D;

namespace Ironwake.Engine.Physics;

/// <summary>
/// An outline that overlaps others: it makes contacts and answers queries while it runs. Its layer is that of its
/// scene object. Where it is and how big can be asked at any time, also on inactive objects and templates.
/// </summary>
public abstract class Shape : SceneComponent
{
    private static int _lastId;

    /// <summary>The next running shape on the same object. See <see cref="Transform.FirstShape"/>.</summary>
    internal Shape? NextShape;

    private Vector2[] _localPoints = [];
    private float _localRadius;

    // The outline in the world, worked out anew after the pose or the form has changed.
    private Vector2[] _points = [];
    private float _radius;
    private Box _box;
    private int _poseVersion;
    private bool _isOutdated = true;

    private PhysicsWorld _world = null!;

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

    /// <summary>The shapes that this one is in contact with, in the order in which they came.</summary>
    internal ShapeList Touching { get; } = new();

    /// <summary>The row that finds the shape, and its place there.</summary>
    internal ShapeRow? Row { get; set; }

    internal int RowSlot { get; set; }

    /// <summary>Where the shape was in the last step: its bounds and the way to them, if it was fast.</summary>
    internal Box Reach { get; set; }

    /// <summary>The layer that the shape was on in the last step.</summary>
    internal int Layer { get; set; }

    /// <summary>The filter that the shape had in the last step.</summary>
    internal ContactFilter PlacedFilter { get; set; }

    /// <summary>False if layer, filter or body may have changed since the last step.</summary>
    internal bool IsClassified { get; set; }

    /// <summary>A box around its reach that it can move in for a while. The row knows it by this.</summary>
    internal Box Room { get; set; } = Box.Nowhere;

    /// <summary>Its room when pairs were last made.</summary>
    internal Box PairedRoom { get; set; } = Box.Nowhere;

    /// <summary>The shape has had to change its room since pairs were last made.</summary>
    internal bool HasStrayed { get; set; }

    /// <summary><see cref="Travel"/> and the length of <see cref="Way"/>, along which it may touch things too.</summary>
    internal double SweptTravel { get; set; }

    internal int TravelLine { get; set; } = TravelBook.NoLine;

    /// <summary>The way of a fast shape in the last step; zero for a slow one.</summary>
    internal Vector2 Way { get; set; }

    /// <summary>The body that carried the shape when it last moved.</summary>
    internal Body? Carrier { get; set; }

    /// <summary>The shape has moved and its row doesn't know yet.</summary>
    internal bool IsMoveQueued { get; set; }

    /// <summary>The search for contacts before which the shape last moved.</summary>
    internal int MovedBeforeSearch { get; set; }

    /// <summary>The shape has moved since contacts were last looked for.</summary>
    internal bool HasMoved => MovedBeforeSearch == _world.NextSearch;

    /// <summary>The point of the shape that is nearest to <paramref name="target"/>: the target itself if it lies inside.</summary>
    public Vector2 ClosestPoint(Vector2 target) => Outline.ClosestPoint(target);

    internal bool IsTouching(Shape other) =>
        Touching.Count <= other.Touching.Count ? Touching.Contains(other) : other.Touching.Contains(this);

    internal sealed override void OnAttached() => SceneObject.ShapesAdded++;

    internal sealed override void JoinSystem(GameHost host)
    {
        _world = host.Physics;
        (NextShape, Transform.FirstShape) = (Transform.FirstShape, this);
        Reclassify();
    }

    internal sealed override void LeaveSystem(GameHost host)
    {
        ref Shape? link = ref Transform.FirstShape;
        while (link != this)
            link = ref link!.NextShape;
        link = NextShape;
        _world.Remove(this);
    }

    internal void Reclassify()
    {
        IsClassified = false;
        QueueMove();
    }

    /// <summary>Only takes note; the shape is looked at in the next step or query.</summary>
    internal void QueueMove()
    {
        if (!IsMoveQueued)
            _world.QueueMove(this);
    }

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
