using System.Numerics;
using static Ironwake.Engine.Plane2D;

namespace Ironwake.Engine.Physics;

/// <summary>Moves bodies, finds the shapes that overlap and reports contacts. There is no solver: nothing pushes.</summary>
public sealed partial class PhysicsWorld
{
    /// <summary>How fast a body with a gravity scale of 1 gains speed downwards, in m/s².</summary>
    public const float Gravity = 9.81f;

    // A body that goes further than this in a step could jump over something, so its way is looked at too.
    private const float LongestUncheckedWay = 0.1f;

    // A shape's room is so much bigger to all sides, and holds so many more steps of its way. A big shape is in many
    // pairs, so it gets more.
    private const float RoomMargin = 0.3f;
    private const float RoomMarginPerWidth = 0.05f;
    private const float WidestRoomMargin = 1.5f;
    private const int RoomStepsAhead = 20;

    private readonly List<Body> _bodies = [];
    private readonly ShapeRow[] _rows = new ShapeRow[LayerMask.LayerCount];
    private readonly LayerMask[] _meetings = new LayerMask[LayerMask.LayerCount];
    private readonly ShapeList _queuedMoves = new();
    private readonly ShapeList _swept = new();

    // A bit for each layer that has ever had a shape; the other rows needn't be asked.
    private uint _usedLayers;

    internal PhysicsWorld()
    {
        for (int layer = 0; layer < LayerMask.LayerCount; layer++)
            _rows[layer] = new ShapeRow();
        Array.Fill(_meetings, LayerMask.All);
    }

    /// <summary>Counts the searches for contacts, one in each step.</summary>
    internal int NextSearch { get; private set; } = 1;

    /// <summary>
    /// Lets shapes on the two layers make no contacts, as all do at first. Call it before there are shapes. It doesn't
    /// matter to queries.
    /// </summary>
    public void KeepApart(int layer, int other)
    {
        _meetings[layer] = new LayerMask(_meetings[layer].Bits & ~LayerMask.Of(other).Bits);
        _meetings[other] = new LayerMask(_meetings[other].Bits & ~LayerMask.Of(layer).Bits);
    }

    public bool CanMeet(int layer, int other) => _meetings[layer].Has(other);

    /// <summary>Moves every body by one step, then reports contacts that ended, then those that began.</summary>
    internal void Step(float deltaTime)
    {
        for (int i = 0; i < _bodies.Count; i++)
            _bodies[i].Move(deltaTime);

        // What a shape only brushed on its way has to be left in the next step, even if it stands still by then.
        foreach (Shape shape in _swept)
            shape.QueueMove();
        _swept.Clear();

        PlaceMoved(isInStep: true);
        FindContactChanges();
        NextSearch++;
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
        shape.Row?.Remove(shape);
        Unpair(shape);
        while (shape.Touching.Count > 0)
            EndContact(shape, shape.Touching[0]);
    }

    /// <summary>Notes that a shape is new, has moved or has changed its form.</summary>
    internal void QueueMove(Shape shape)
    {
        shape.IsMoveQueued = true;
        _queuedMoves.Add(shape);
    }

    /// <summary>Brings the rows up to date, so that contacts and queries see things where they are.</summary>
    private void PlaceMoved(bool isInStep)
    {
        foreach (Shape shape in _queuedMoves)
        {
            shape.IsMoveQueued = false;
            if (shape.IsRunning)
                Place(shape, isInStep);
        }

        _queuedMoves.Clear();
    }

    private void Classify(Shape shape)
    {
        shape.IsClassified = true;
        Body? carrier = shape.Body;
        ShapeRow row = _rows[shape.SceneObject.Layer];
        if (shape.Row == row && shape.Carrier == carrier && shape.PlacedFilter == shape.Filter)
            return;

        (shape.Layer, shape.Carrier, shape.PlacedFilter) = (shape.SceneObject.Layer, carrier, shape.Filter);
        shape.Row?.Remove(shape);
        row.Add(shape);
        _usedLayers |= LayerMask.Of(shape.Layer).Bits;
        Unpair(shape);
    }

    private void Place(Shape shape, bool isInStep)
    {
        if (!shape.IsClassified)
            Classify(shape);

        shape.MovedBeforeSearch = NextSearch;
        Vector2 way = shape.Carrier?.Way ?? Vector2.Zero;
        bool isSwept = isInStep && Square(way) > LongestUncheckedWay * LongestUncheckedWay;
        shape.Way = isSwept ? way : Vector2.Zero;
        if (isSwept)
            _swept.Add(shape);

        shape.Reach = shape.Box.Stretched(-shape.Way);
        shape.SweptTravel = shape.Travel + MathF.Sqrt(Square(shape.Way));
        _travels.Note(shape, shape.SweptTravel);
        if (shape.Room.Contains(shape.Reach))
            return;
        float margin = float.MinNative(RoomMargin + RoomMarginPerWidth * shape.Reach.Width, WidestRoomMargin);
        MoveRoom(shape, shape.Reach.Grown(margin).Stretched(way * RoomStepsAhead));
        shape.Row!.Update(shape);
    }
}
