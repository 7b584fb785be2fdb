using System.Numerics;

namespace Ironwake.Engine.Physics;

// Contacts between shapes are kept in the shapes. Components hear of them by object: the first contact between
// the shapes of two objects is the enter, the end of the last one the exit.
public sealed partial class PhysicsWorld
{
    private readonly List<ContactStart> _started = [];
    private readonly List<(Shape One, Shape Other)> _ended = [];

    /// <summary>Two shapes that began to touch, and how far the faster one had to go for it.</summary>
    private readonly record struct ContactStart(Shape One, Shape Other, float Gap);

    private void NoteContact(Shape one, Shape other, bool isTouching)
    {
        // The one that moved hears of it first; of two that did, the older one.
        if (other.HasMoved && (!one.HasMoved || other.Id < one.Id))
            (one, other) = (other, one);
        if (isTouching)
            _started.Add(new ContactStart(one, other, GapBefore(one, other)));
        else
            _ended.Add((one, other));
    }

    private static float GapBefore(Shape shape, Shape other)
    {
        if (shape.Way == Vector2.Zero && other.Way == Vector2.Zero)
            return 0;

        (Shape fast, Shape slow) = shape.Way.LengthSquared() >= other.Way.LengthSquared() ? (shape, other) : (other, shape);
        Vector2 start = fast.Bounds.Centre - fast.Way;
        return Vector2.Distance(start, slow.ClosestPoint(start));
    }

    // A callback may move, disable or destroy anything, so each change is looked at again before it is reported.
    private void ReportContactChanges()
    {
        // The order in which shapes were found to have moved depends on what was drawn; that of exits must not.
        _ended.Sort(static (one, other) => (one.One.Id, one.Other.Id).CompareTo((other.One.Id, other.Other.Id)));
        foreach ((Shape one, Shape other) in _ended)
        {
            if (one.IsTouching(other))
                EndContact(one, other);
        }

        _ended.Clear();

        // A shell that went through several things in one step met the nearest first.
        if (_started.Count > 1)
            _started.Sort(CompareStarts);
        foreach (ContactStart start in _started)
        {
            if (start is { One.IsRunning: true, Other.IsRunning: true })
                StartContact(start.One, start.Other);
        }

        _started.Clear();
    }

    private static int CompareStarts(ContactStart one, ContactStart other)
    {
        int order = one.Gap.CompareTo(other.Gap);
        if (order == 0)
            order = one.One.Id.CompareTo(other.One.Id);
        return order != 0 ? order : one.Other.Id.CompareTo(other.Other.Id);
    }

    private static void StartContact(Shape one, Shape other)
    {
        bool isFirst = !AreInContact(one.SceneObject, other.SceneObject);
        one.Touching.Add(other);
        other.Touching.Add(one);
        if (!isFirst)
            return;
        TellEnter(one, other);
        TellEnter(other, one);
    }

    private static void EndContact(Shape one, Shape other)
    {
        one.Touching.Remove(other);
        other.Touching.Remove(one);
        if (AreInContact(one.SceneObject, other.SceneObject))
            return;
        TellExit(one, other);
        TellExit(other, one);
    }

    /// <summary>Asked while the contact that begins or ends is not in the lists.</summary>
    private static bool AreInContact(SceneObject one, SceneObject other)
    {
        if (one.ShapesAdded == 1 && other.ShapesAdded == 1)
            return false;

        foreach (SceneComponent component in one.ComponentList)
        {
            if (component is not Shape shape)
                continue;
            foreach (Shape touched in shape.Touching)
            {
                if (touched.SceneObject == other)
                    return true;
            }
        }

        return false;
    }

    private static void TellEnter(Shape shape, Shape other)
    {
        if (!shape.SceneObject.HasContactListeners)
            return;

        List<SceneComponent> components = shape.SceneObject.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            // The contact may end while it is being reported.
            SceneComponent component = components[i];
            if (component.IsRunning && component.Traits.Has(Callback.ContactEnter) && shape.Touching.Contains(other))
                component.Call(Callback.ContactEnter, other);
        }
    }

    // Components that stopped running in the meantime hear it too, or they would keep the contact for ever.
    private static void TellExit(Shape shape, Shape other)
    {
        if (!shape.SceneObject.HasContactListeners)
            return;

        List<SceneComponent> components = shape.SceneObject.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            SceneComponent component = components[i];
            if (component is { IsCreated: true, IsGone: false } && component.Traits.Has(Callback.ContactExit))
                component.Call(Callback.ContactExit, other);
        }
    }
}
