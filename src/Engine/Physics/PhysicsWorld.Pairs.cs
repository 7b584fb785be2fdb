using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Ironwake.Engine.Plane2D;

namespace Ironwake.Engine.Physics;

// Finding what began or ceased to touch, with as few looks as can be:
// - Each shape has a room, a box with space to move in. Two shapes that may meet are a pair exactly while their rooms
//   overlap, so only one that has strayed from its room has to search the rows.
// - A look at a pair also tells how far it is from another answer. It rests until the two have travelled so far.
public sealed partial class PhysicsWorld
{
    // Pairs wake so much early, for rounding.
    private const float SafetyMargin = 0.001f;

    private readonly List<Pair> _pairs = [];
    private readonly List<int> _awake = [];
    private readonly TravelBook _travels = new();
    private readonly ShapeList _strayed = new();
    private readonly ShapeList _candidates = new();

    /// <summary>Two shapes by their lines in the <see cref="TravelBook"/>.</summary>
    /// <param name="RestsUntil">The sum of both shapes' travel below which they can neither meet nor part.</param>
    private record struct Pair(int One, int Other, bool IsTouching, float RestsUntil = 0);

    private void FindContactChanges()
    {
        ReviewPairs();
        foreach (Shape shape in _strayed)
        {
            if (shape.IsRunning)
                FindNewPairs(shape);
        }

        foreach (Shape shape in _strayed)
        {
            (shape.PairedRoom, shape.HasStrayed) = (shape.Room, false);
            if (shape.IsRunning)
                _travels.Note(shape, shape.SweptTravel);
            else
                _travels.Strike(shape);
        }

        _strayed.Clear();
    }

    private void MoveRoom(Shape shape, Box room)
    {
        shape.Room = room;
        if (shape.HasStrayed)
            return;
        shape.HasStrayed = true;
        _strayed.Add(shape);
    }

    /// <summary>Gives up the room of a shape, so that the next step drops all its pairs.</summary>
    private void Unpair(Shape shape)
    {
        shape.PairedRoom = Box.Nowhere;
        MoveRoom(shape, Box.Nowhere);
    }

    private void ReviewPairs()
    {
        // No pair of a shape that has strayed may rest.
        foreach (Shape shape in _strayed)
            _travels.Note(shape, double.PositiveInfinity);

        // From the back, so that what fills the place of a dropped pair has had its turn.
        Span<Pair> pairs = CollectionsMarshal.AsSpan(_pairs);
        ReadOnlySpan<int> awake = FindAwake(pairs);
        int count = pairs.Length;
        for (int i = awake.Length - 1; i >= 0; i--)
        {
            ref Pair pair = ref pairs[awake[i]];
            if (!Review(ref pair))
                pair = pairs[--count];
        }

        CollectionsMarshal.SetCount(_pairs, count);
    }

    // Without a branch, which the processor would guess wrong for each pair that is awake.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private ReadOnlySpan<int> FindAwake(ReadOnlySpan<Pair> pairs)
    {
        CollectionsMarshal.SetCount(_awake, pairs.Length);
        Span<int> awake = CollectionsMarshal.AsSpan(_awake);
        ReadOnlySpan<double> travels = _travels.Lines;
        int count = 0;
        for (int i = 0; i < pairs.Length; i++)
        {
            ref readonly Pair pair = ref pairs[i];
            awake[count] = i;
            count += travels[pair.One] + travels[pair.Other] < pair.RestsUntil ? 0 : 1;
        }

        return awake[..count];
    }

    /// <summary>Answers whether the two stay a pair.</summary>
    private bool Review(ref Pair pair)
    {
        (Shape one, Shape other) = (_travels.ShapeOn(pair.One), _travels.ShapeOn(pair.Other));
        if ((one.HasStrayed || other.HasStrayed) && !(WerePaired(one, other) && one.Room.Overlaps(other.Room)))
        {
            if (pair.IsTouching)
                Drop(one, other);
            return false;
        }

        if (!(one.SweptTravel + other.SweptTravel < pair.RestsUntil) && (one.HasMoved || other.HasMoved))
            LookAt(ref pair, one, other);
        return true;
    }

    private void FindNewPairs(Shape shape)
    {
        _candidates.Clear();
        for (uint layers = _meetings[shape.Layer].Bits & _usedLayers; layers != 0; layers &= layers - 1)
            _rows[BitOperations.TrailingZeroCount(layers)].Find(shape.Room, shape.Filter, _candidates);

        foreach (Shape other in _candidates)
        {
            // Of two that strayed, the older one makes the pair.
            bool isOthersTurn = other.HasStrayed && other.Id < shape.Id;
            if (isOthersTurn || WerePaired(shape, other) || !MayMeet(shape, other))
                continue;

            Pair pair = new(shape.TravelLine, other.TravelLine, shape.IsTouching(other));
            LookAt(ref pair, shape, other);
            _pairs.Add(pair);
        }
    }

    // Two that will be a pair again in this step keep their contact until that is looked at.
    private void Drop(Shape one, Shape other)
    {
        if (!(one.Room.Overlaps(other.Room) && MayMeet(one, other)) && one.IsTouching(other))
            NoteContact(one, other, isTouching: false);
    }

    private static bool WerePaired(Shape one, Shape other) => one.PairedRoom.Overlaps(other.PairedRoom);

    private bool MayMeet(Shape one, Shape other) =>
        CanMeet(one.Layer, other.Layer) && one.Filter.Admits(other.Filter)
        && one.SceneObject != other.SceneObject && (one.Carrier is null || one.Carrier != other.Carrier);

    /// <summary>Notes whether the two touch, and until when they may rest.</summary>
    private void LookAt(ref Pair pair, Shape one, Shape other)
    {
        float gap = one.Reach.GapTo(other.Reach);
        bool isBrushing = false;
        if (gap <= 0)
        {
            gap = one.Outline.GapTo(other.Outline);
            Vector2 way = other.Way - one.Way;
            isBrushing = gap > 0 && gap <= MathF.Sqrt(Square(way)) && one.Outline.TouchesOnWay(way, other.Outline);
        }

        bool isTouching = gap <= 0 || isBrushing;
        if (isTouching != pair.IsTouching)
            NoteContact(one, other, isTouching);
        pair.IsTouching = isTouching;
        float leeway = isBrushing ? 0 : MathF.Abs(gap);
        pair.RestsUntil = MathF.BitDecrement((float)(one.Travel + other.Travel + leeway - SafetyMargin));
    }
}
