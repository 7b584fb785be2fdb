using System.Numerics;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine;

/// <summary>
/// Where a scene object is: position (z only orders drawing), rotation and scale, relative to its parent.
/// World values are worked out when they are first asked for after a change.
/// </summary>
public sealed class Transform
{
    private Vector3 _localPosition;
    private Rotation _localRotation;
    private Vector3 _localScale = Vector3.One;

    // The rotation once more, as a direction. Whichever of the two was set, the other is worked out when it is needed.
    private Vector2 _localRight = Vector2.UnitX;
    private bool _isRightUnknown;
    private bool _isAngleUnknown;

    // While this is set, it is set on every descendant too; so marking can stop at the first marked one.
    private bool _isStale = true;
    private float _z;
    private Rotation? _rotation;
    private Vector2 _scale;
    private Matrix3x2 _localToWorld;

    // The children whose pose has been read since this one last changed, as a chain. Only they have to hear of the
    // next change, and of a ship's many parts few are read in each frame.
    private Transform? _firstReader;
    private Transform? _nextReader;
    private bool _isReader;

    /// <summary>The running shapes on the object, as a chain. They hear of a change once until the pose is read again.</summary>
    internal Shape? FirstShape;

    internal Transform(SceneObject sceneObject) => SceneObject = sceneObject;

    public SceneObject SceneObject { get; }

    public Transform? Parent { get; private set; }

    /// <summary>
    /// Changes with the first change of pose after <see cref="LocalToWorld"/> was read, so that others can
    /// cache what they derive from that.
    /// </summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            MarkStale();
        }
    }

    public Rotation LocalRotation
    {
        get
        {
            if (_isAngleUnknown)
                (_localRotation, _isAngleUnknown) = (Rotation.Facing(_localRight), false);
            return _localRotation;
        }
        set
        {
            if (_localRotation == value && !_isAngleUnknown)
                return;
            (_localRotation, _isAngleUnknown, _isRightUnknown) = (value, false, true);
            MarkStale();
        }
    }

    /// <summary>Scale along the own axes. Any part may be 0 or negative; z means nothing.</summary>
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            MarkStale();
        }
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return new Vector3(_localToWorld.Translation, _z);
        }
        set
        {
            if (Parent is not { } parent)
            {
                LocalPosition = value;
                return;
            }

            Vector2 local = parent.InverseTransformPoint(new Vector2(value.X, value.Y));
            LocalPosition = new Vector3(local, value.Z - parent.Position.Z);
        }
    }

    /// <summary>The world position without its draw order; setting it keeps z.</summary>
    public Vector2 Position2D
    {
        get
        {
            if (_isStale && Parent is null)
                return new Vector2(_localPosition.X, _localPosition.Y);
            Refresh();
            return _localToWorld.Translation;
        }
        set => Position = new Vector3(value, Position.Z);
    }

    public Rotation Rotation
    {
        get
        {
            Refresh();
            return _rotation ??= Parent?.Rotation.Combine(LocalRotation) ?? LocalRotation;
        }
        set => LocalRotation = Parent is { } parent ? parent.Rotation.ToLocal(value) : value;
    }

    public Vector3 EulerAngles => Rotation.EulerAngles;

    /// <summary>The world direction of the own x axis. Setting it turns the object about z only.</summary>
    public Vector2 Right
    {
        get => Rotation.Right;
        set
        {
            float square = Plane2D.Square(value);
            if (Parent is not null || !float.IsNormal(square))
                Rotation = Rotation.Facing(value);
            else
                Face(value / MathF.Sqrt(square));
        }
    }

    public Vector2 Up => Rotation.Up;

    /// <summary>True when the object is turned half about the vertical axis, by itself and its ancestors together.</summary>
    public bool IsMirrored => Rotation.IsMirrored;

    /// <summary>The product of the scales of the object and all its ancestors.</summary>
    public Vector2 Scale
    {
        get
        {
            Refresh();
            return _scale;
        }
    }

    public Matrix3x2 LocalToWorld
    {
        get
        {
            Refresh();
            return _localToWorld;
        }
    }

    public Vector2 TransformPoint(Vector2 local) => Vector2.Transform(local, LocalToWorld);

    public Vector2 TransformDirection(Vector2 local) => local.X * Rotation.Right + local.Y * Rotation.Up;

    /// <summary>The point in the own frame. Where a scale of 0 leaves no answer, it is the origin.</summary>
    public Vector2 InverseTransformPoint(Vector2 world) =>
        Matrix3x2.Invert(LocalToWorld, out Matrix3x2 worldToLocal) ? Vector2.Transform(world, worldToLocal) : Vector2.Zero;

    /// <summary>Turns the object about z by so many degrees.</summary>
    public void Rotate(float degrees) => LocalRotation = LocalRotation with { Angle = LocalRotation.Angle + degrees };

    /// <summary>Moves the object along its own axes.</summary>
    public void Translate(Vector2 local) => Shift(TransformDirection(local));

    /// <summary>
    /// From now on the object moves with this ancestor alone, whatever those in between do. It stays where it is, and
    /// keeps its place in the hierarchy, but loses any scale that those in between gave it.
    /// </summary>
    public void FixTo(Transform ancestor)
    {
        (Vector3 position, Rotation rotation) = (Position, Rotation);
        SetParent(ancestor);
        (Position, Rotation) = (position, rotation);
    }

    /// <summary>Moves the object by a way in the world.</summary>
    internal void Shift(Vector2 way)
    {
        if (Parent is { } parent)
        {
            // Most parents only hold things together.
            parent.Refresh();
            if (parent._localToWorld is not { M11: 1, M12: 0, M21: 0, M22: 1 })
                way = parent.InverseTransformPoint(Position2D + way) - _localPosition.AsVector2();
        }

        _localPosition.X += way.X;
        _localPosition.Y += way.Y;
        MarkStale();
    }

    internal void SetParent(Transform? parent)
    {
        LeaveParent();
        Parent = parent;
        MarkStale();
    }

    /// <summary>Lets go of the parent without working the pose out anew.</summary>
    internal void LeaveParent()
    {
        if (!_isStale)
            _rotation = Rotation;
        if (_isReader)
        {
            ref Transform? link = ref Parent!._firstReader;
            while (link != this)
                link = ref link!._nextReader;
            link = _nextReader;
            _isReader = false;
        }

        Parent = null;
    }

    private void Face(Vector2 direction)
    {
        if (direction == _localRight && !_isRightUnknown && !_localRotation.IsMirrored)
            return;
        (_localRotation, _localRight, _isRightUnknown, _isAngleUnknown) = (default, direction, false, true);
        MarkStale();
    }

    private void MarkStale()
    {
        if (_isStale)
            return;

        _isStale = true;
        Version++;
        for (Shape? shape = FirstShape; shape is not null; shape = shape.NextShape)
            shape.QueueMove();
        for (Transform? child = _firstReader; child is not null; child = child._nextReader)
        {
            child._isReader = false;
            child.MarkStale();
        }

        _firstReader = null;
    }

    private void Refresh()
    {
        if (_isStale)
            WorkOutPose();
    }

    private void WorkOutPose()
    {
        if (_isRightUnknown)
            (_localRight, _isRightUnknown) = (_localRotation.Right, false);

        Vector2 scale = new(_localScale.X, _localScale.Y);
        Vector2 up = _localRotation.IsMirrored ? new(_localRight.Y, -_localRight.X) : new(-_localRight.Y, _localRight.X);
        Matrix3x2 own = Matrix3x2.Create(_localRight * scale.X, up * scale.Y, new Vector2(_localPosition.X, _localPosition.Y));
        if (Parent is { } parent)
        {
            parent.Refresh();
            _localToWorld = own * parent._localToWorld;
            _scale = parent._scale * scale;
            _z = parent._z + _localPosition.Z;
            if (!_isReader)
                (_nextReader, parent._firstReader, _isReader) = (parent._firstReader, this, true);
        }
        else
        {
            (_localToWorld, _scale, _z) = (own, scale, _localPosition.Z);
        }

        _rotation = null;
        _isStale = false;
    }
}
