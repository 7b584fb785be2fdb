using System.Numerics;

namespace Ironwake.Engine.Physics;

// What the physics world keeps about a shape.
public abstract partial class Shape
{
    private Action? _queueMove;

    /// <summary>The shapes that this one is in contact with, in the order in which they came.</summary>
    internal ShapeList Touching { get; } = new();

    /// <summary>The tree that finds the shape, and its place there.</summary>
    internal ShapeTree? Tree { get; set; }

    internal int TreeSlot { get; set; }

    /// <summary>Where the shape was in the last step: its bounds and the way to them, if it was fast.</summary>
    internal Box Reach { get; set; }

    /// <summary>The layer that the shape was on in the last step.</summary>
    internal int Layer { get; set; }

    /// <summary>The filter that the shape had in the last step.</summary>
    internal ContactFilter PlacedFilter { get; set; }

    /// <summary>A box around its reach that it can move in for a while. The tree knows it by this.</summary>
    internal Box Room { get; set; } = Box.Nowhere;

    /// <summary>Its room when pairs were last made.</summary>
    internal Box PairedRoom { get; set; } = Box.Nowhere;

    /// <summary>The shape has had to change its room since pairs were last made.</summary>
    internal bool HasStrayed { get; set; }

    /// <summary><see cref="Travel"/> and the length of <see cref="Way"/>, along which it may touch things too.</summary>
    internal double SweptTravel { get; set; }

    /// <summary>The way of a fast shape in the last step; zero for a slow one.</summary>
    internal Vector2 Way { get; set; }

    /// <summary>The body that carried the shape when it last moved.</summary>
    internal Body? Carrier { get; set; }

    /// <summary>The shape has moved and the tree doesn't know yet.</summary>
    internal bool IsMoveQueued { get; set; }

    /// <summary>The shape has moved since contacts were last looked for.</summary>
    internal bool HasMoved { get; set; }

    internal bool IsTouching(Shape other) =>
        Touching.Count <= other.Touching.Count ? Touching.Contains(other) : other.Touching.Contains(this);

    protected internal sealed override void OnEnabled()
    {
        _queueMove ??= QueueMove;
        Transform.Moved += _queueMove;
        QueueMove();
    }

    protected internal sealed override void OnDisabled()
    {
        Transform.Moved -= _queueMove;
        GameHost.Current.Physics.Remove(this);
    }

    private void QueueMove()
    {
        if (!IsMoveQueued)
            GameHost.Current.Physics.QueueMove(this);
    }
}
