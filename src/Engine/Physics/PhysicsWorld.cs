using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>Moves bodies, finds the shapes that overlap and reports contacts. There is no solver: nothing pushes.</summary>
public sealed partial class PhysicsWorld
{
    /// <summary>How fast a body with a gravity scale of 1 gains speed downwards, in m/s².</summary>
    public const float Gravity = 9.81f;

    // A body that goes further than this in a step could jump over something, so its way is looked at too.
    private const float LongestUncheckedWay = 0.1f;

    private readonly List<Body> _bodies = [];
    private readonly ShapeTree[] _trees = new ShapeTree[LayerMask.LayerCount];
    private readonly LayerMask[] _meetings = new LayerMask[LayerMask.LayerCount];
    private readonly ShapeList _queuedMoves = new();
    private readonly ShapeList _moved = new();

    internal PhysicsWorld()
    {
        for (int layer = 0; layer < LayerMask.LayerCount; layer++)
            _trees[layer] = new ShapeTree();
        Array.Fill(_meetings, LayerMask.All);
    }

    /// <summary>
    /// Says whether shapes on the two layers make contacts; all do at first. Set it before there are shapes. It
    /// doesn't matter to queries.
    /// </summary>
    public void SetMeeting(int layer, int other, bool canMeet)
    {
        _meetings[layer] = Change(_meetings[layer], other, canMeet);
        _meetings[other] = Change(_meetings[other], layer, canMeet);
    }

    public bool CanMeet(int layer, int other) => _meetings[layer].Has(other);

    /// <summary>Moves every body by one step, then reports contacts that ended, then those that began.</summary>
    internal void Step(float deltaTime)
    {
        for (int i = 0; i < _bodies.Count; i++)
            _bodies[i].Move(deltaTime);

        PlaceMoved(isInStep: true);
        FindContactChanges();
        ReportContactChanges();
    }

    internal void Add(Body body)
    {
        body.Slot = _bodies.Count;
        _bodies.Add(body);
    }

    internal void Remove(Body body)
    {
        Body last = _bodies[^1];
        _bodies[body.Slot] = last;
        last.Slot = body.Slot;
        _bodies.RemoveAt(_bodies.Count - 1);
    }

    /// <summary>Takes a shape out at once and ends its contacts.</summary>
    internal void Remove(Shape shape)
    {
        shape.Tree?.Remove(shape);
        while (shape.Touching.Count > 0)
            EndContact(shape, shape.Touching[0]);
    }

    /// <summary>Notes that a shape is new, has moved or has changed its form.</summary>
    internal void QueueMove(Shape shape)
    {
        shape.IsMoveQueued = true;
        _queuedMoves.Add(shape);
    }

    private static LayerMask Change(LayerMask mask, int layer, bool has) =>
        has ? mask | LayerMask.Of(layer) : new LayerMask(mask.Bits & ~LayerMask.Of(layer).Bits);

    /// <summary>Brings the trees up to date, so that contacts and queries see things where they are.</summary>
    private void PlaceMoved(bool isInStep)
    {
        for (int i = 0; i < _queuedMoves.Count; i++)
        {
            Shape shape = _queuedMoves[i];
            shape.IsMoveQueued = false;
            if (!shape.IsRunning)
                continue;

            Place(shape, isInStep);
            if (shape.HasMoved)
                continue;
            shape.HasMoved = true;
            _moved.Add(shape);
        }

        _queuedMoves.Clear();
    }

    private void Place(Shape shape, bool isInStep)
    {
        shape.Carrier = shape.Body;
        Vector2 way = isInStep && shape.Carrier is { } carrier ? carrier.Way : Vector2.Zero;
        shape.Way = way.LengthSquared() > LongestUncheckedWay * LongestUncheckedWay ? way : Vector2.Zero;

        Outline outline = shape.Outline;
        shape.Core = (outline.Points[0], outline.Radius);
        Box reach = outline.Bounds.Stretched(-shape.Way);
        // One shape at no real place would hide all others in its tree.
        if (reach.IsFinite)
            shape.Reach = reach;

        shape.Layer = shape.SceneObject.Layer;
        ShapeTree tree = _trees[shape.Layer];
        if (shape.Tree == tree)
        {
            tree.Update(shape);
            return;
        }

        shape.Tree?.Remove(shape);
        tree.Add(shape);
    }
}
