using System.Numerics;
using Ironwake.Engine.Input;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Interface.Driving;

/// <summary>
/// A player for tests. It scrolls a control into view, moves the real pointer there, and throws unless that hits the
/// control. It advances the host itself, so it is called between frames. An id is an object's name, perhaps after those
/// of some of its ancestors: "Shop/BackButton".
/// </summary>
public sealed class ScreenDriver(GameHost host)
{
    private const int DragSteps = 4;

    /// <summary>How long it waits for a control to come within reach, in the host's real time.</summary>
    public float PatienceInS { get; init; } = 5;

    private List<ShownElement> InFront => [.. ShownElement.FindAll(host).Where(static element => element.IsInFront)];

    public void Click(string id) => host.ClickAt(Reach(id));

    /// <summary>Clicks the control that has these words on it, in capitals or not.</summary>
    public void ClickText(string text) => host.ClickAt(Reach($"the text \"{text}\"", shown => FindControlsSaying(text, shown)));

    /// <summary>Clicks a control that has no id of its own, or a thing in the world by its shape.</summary>
    public void Click(SceneObject target) => host.ClickAt(Reach(target));

    public void Hover(string id) => Reach(id);

    public void Hold(string id, float seconds)
    {
        Vector2 place = Reach(id);
        host.PressAt(place);
        Wait(seconds);
        host.ReleaseAt(place);
    }

    /// <summary>Drags a control onto an element, or onto a thing in the world.</summary>
    public void Drag(string id, SceneObject onto) => Drag(Reach(id), PlaceOf(onto));

    /// <param name="by">In pixels, y up.</param>
    public void Drag(string id, Vector2 by)
    {
        Vector2 from = Reach(id);
        Drag(from, from + by);
    }

    /// <summary>Drags a slider to a share of its way.</summary>
    public void Slide(string id, float share)
    {
        Vector2 middle = Reach(id);
        Slider slider = host.Pointer.Hit!.GetComponentInParents<Slider>() ?? throw new InvalidOperationException($"{id} is no slider.");
        Rect way = (slider.Handle?.SceneObject.Parent?.RectTransform ?? slider.RectTransform).WorldBounds;
        host.ClickAt(middle with { X = way.X + share * way.Width });
    }

    /// <summary>Opens a drop-down and picks an entry.</summary>
    public void Choose(string id, string entry)
    {
        Click(id);
        ClickText(entry);
    }

    /// <summary>Clicks into a field and types over what it holds.</summary>
    public void Type(string id, string text)
    {
        Click(id);
        host.Input.ReportKey(KeyCode.LeftControl, isDown: true);
        Press(KeyCode.A);
        host.Input.ReportKey(KeyCode.LeftControl, isDown: false);
        Press(KeyCode.Backspace);
        host.Input.ReportText(text);
        host.Advance();
    }

    public void Press(KeyCode key)
    {
        host.Input.ReportKey(key, isDown: true);
        host.Advance();
        host.Input.ReportKey(key, isDown: false);
        host.Advance();
    }

    /// <summary>In real time, so it ends in a paused game too.</summary>
    public void Wait(float seconds)
    {
        for (int frame = 0; frame < seconds / Clock.FrameLength; frame++)
            host.Advance();
    }

    /// <summary>Throws if it doesn't come true.</summary>
    /// <param name="seconds">The usual patience, if left out.</param>
    public void WaitUntil(Func<bool> isTrue, string what, float? seconds = null)
    {
        if (!TryWaitUntil(isTrue, seconds ?? PatienceInS))
            throw new InvalidOperationException($"Waited in vain until {what}. {DescribeScreen()}");
    }

    /// <summary>Waits until an element is shown.</summary>
    public void WaitFor(string id, float? seconds = null) => WaitUntil(() => Shows(id), $"{id} is shown", seconds);

    /// <summary>Whether these words stand somewhere, in capitals or not. What lies behind a dialog doesn't count.</summary>
    public bool Sees(string text) =>
        InFront.Any(element => IsOnScreen(element) && element.Label?.ShownText.Contains(text, StringComparison.OrdinalIgnoreCase) == true);

    /// <summary>Whether an element is shown. What lies behind a dialog doesn't count.</summary>
    public bool Shows(string id) => ShownElement.FindAll(host) is var all && all.Any(element => element.HasId(id) && IsOnScreen(element)
        && (element.IsInFront || all.Any(part => part.IsInFront && ShownElement.IsWithin(part.SceneObject, element.SceneObject))));

    /// <summary>The words on and below an element, as they were written.</summary>
    public string TextOf(string id)
    {
        List<ShownElement> shown = InFront;
        SceneObject root = shown.Find(element => element.HasId(id))?.SceneObject
            ?? throw new InvalidOperationException($"{id} isn't shown. {DescribeScreen()}");
        return string.Join(' ', shown.Where(element => ShownElement.IsWithin(element.SceneObject, root))
            .Select(static element => element.Label?.Text).OfType<string>());
    }

    /// <summary>Whether a control is shown, enabled and not covered.</summary>
    public bool CanClick(string id) => FindControl(id) is not null;

    /// <summary>The control, if it can be clicked.</summary>
    public SceneObject? FindControl(string id) => FindReachable(shown => shown.Where(element => element.HasId(id))).FirstOrDefault();

    /// <summary>All that can be clicked without scrolling, for a player who clicks at random.</summary>
    public List<SceneObject> FindControls() =>
        [.. InFront.Where(element => element.IsControl && IsHit(element.SceneObject)).Select(static element => element.SceneObject)];

    private static Vector2 CentreOf(SceneObject element) => element.RectTransform!.WorldBounds.Centre;

    private static bool IsOnScreen(ShownElement element) => element.IsClipped || element.Window.Overlaps(element.Rect.WorldBounds);

    private static IEnumerable<ShownElement> FindControlsSaying(string text, List<ShownElement> shown) => shown
        .Where(element => string.Equals(element.Label?.ShownText, text, StringComparison.OrdinalIgnoreCase))
        .Select(label => shown.FindLast(element => element.IsControl && ShownElement.IsWithin(label.SceneObject, element.SceneObject)))
        .OfType<ShownElement>()
        .Distinct();

    private static bool IsIdle(ShownElement element) =>
        !element.CatchesPointer || !CanvasGroup.IsInteractableAt(element.SceneObject) || element.Rect.Control is { IsInteractable: false }
        || element.SceneObject.GetComponents<IPointerClick>() is [_, ..] listeners && !listeners.Any(static one => ((SceneComponent)one).IsRunning);

    private bool TryWaitUntil(Func<bool> isTrue, float seconds)
    {
        for (int frame = 0; !isTrue(); frame++)
        {
            if (frame * Clock.FrameLength >= seconds)
                return false;
            host.Advance();
        }

        return true;
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        host.PressAt(from);
        for (int step = 1; step <= DragSteps; step++)
            host.MovePointer(Vector2.Lerp(from, to, (float)step / DragSteps));
        host.ReleaseAt(to);
    }

    private Vector2 PlaceOf(SceneObject target) => target.RectTransform is not null
        ? CentreOf(target)
        : host.Drawing.MainCamera!.WorldToScreen(target.GetComponentInChildren<Shape>()?.Bounds.Centre ?? target.Transform.Position2D);

    private Vector2 Reach(string id) => Reach(id, shown => shown.Where(element => element.HasId(id)));

    private Vector2 Reach(SceneObject target)
    {
        if (target.RectTransform is not null)
            return Reach(target.Path, shown => shown.Where(element => element.SceneObject == target));

        return TryWaitUntil(() => PointAt(target), PatienceInS)
            ? host.Input.PointerPosition
            : throw new InvalidOperationException($"The pointer hits {host.Pointer.Hit?.Path ?? "nothing"}, not {target.Path}.");
    }

    /// <summary>Brings the pointer onto the one control that is meant, and returns where that is.</summary>
    private Vector2 Reach(string what, Func<List<ShownElement>, IEnumerable<ShownElement>> choose)
    {
        bool isReached = TryWaitUntil(
            () => FindReachable(choose) switch
            {
                [] => false,
                [var only] => PointAt(only),
                var several => throw new InvalidOperationException(
                    $"{what} could mean {string.Join(" or ", several.Select(static control => control.Path))}."),
            },
            PatienceInS);
        return isReached
            ? host.Input.PointerPosition
            : throw new InvalidOperationException($"Can't reach {what}: {Explain(choose)}. {DescribeScreen()}");
    }

    // What still slides into its place isn't clicked yet.
    private bool PointAt(SceneObject target)
    {
        Vector2 place = PlaceOf(target);
        host.MovePointer(place);
        return target.Exists() && ShownElement.IsWithin(host.Pointer.Hit, target) && Vector2.Distance(place, PlaceOf(target)) < 1;
    }

    // No player's pointer leaves the window, to follow a panel that slides out of it.
    private bool IsHit(SceneObject control) => CentreOf(control) is var place
        && place == Vector2.Clamp(place, Vector2.Zero, host.Screen.Size) && ShownElement.IsWithin(host.Interface.FindHit(place), control);

    private List<SceneObject> FindReachable(Func<List<ShownElement>, IEnumerable<ShownElement>> choose)
    {
        List<SceneObject> reachable = [];
        foreach (ShownElement element in choose(InFront).Where(static element => !IsIdle(element)))
        {
            for (SceneObject? at = element.SceneObject.Parent; at is not null && at.RectTransform?.Canvas is null; at = at.Parent)
                at.GetComponent<ScrollView>()?.Reveal(element.Rect);
            if (IsHit(element.SceneObject))
                reachable.Add(element.SceneObject);
        }

        return reachable;
    }

    private string Explain(Func<List<ShownElement>, IEnumerable<ShownElement>> choose) => choose(ShownElement.FindAll(host)).LastOrDefault() switch
    {
        null => "it isn't shown",
        var element when IsIdle(element) => "it is disabled",
        var element => $"the pointer hits {host.Interface.FindHit(CentreOf(element.SceneObject))?.Path ?? "nothing"}",
    };

    private string DescribeScreen() => $"Within reach: {string.Join(", ", FindControls().Select(static control => control.Name))}.";
}
