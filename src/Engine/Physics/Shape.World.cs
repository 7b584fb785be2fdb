using System.Numerics;

namespace Ironwake.Engine.Physics;

// What the physics world keeps about a shape.
public abstract partial class Shape
{
    private PhysicsWorld _world = null!;

    /// <summary>The next running shape on the same object. See <see cref="Transform.FirstShape"/>.</summary>
    internal Shape? NextShape;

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

    /// <summary>False if layer, filter or body may have changed since the last step.</summary>
    internal bool IsClassified { get; set; }

    /// <summary>A box around its reach that it can move in for a while. The tree knows it by this.</summary>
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

    /// <summary>The shape has moved and the tree doesn't know yet.</summary>
    internal bool IsMoveQueued { get; set; }

    /// <summary>The search for contacts before which the shape last moved.</summary>
    internal int MovedBeforeSearch { get; set; }

    /// <summary>The shape has moved since contacts were last looked for.</summary>
    internal bool HasMoved => MovedBeforeSearch == _world.NextSearch;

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
}
