using System.Numerics;

namespace Ironwake.Engine.Interface.Driving;

// What the player can tell without a frame passing.
public sealed partial class ScreenDriver
{
    private List<ShownElement> InFront => [.. ShownElement.FindAll(host).Where(static element => element.IsInFront)];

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

    private static bool IsOnScreen(ShownElement element) => element.IsClipped || element.Window.Overlaps(element.Rect.WorldBounds);

    private static IEnumerable<ShownElement> FindControlsSaying(string text, List<ShownElement> shown) => shown
        .Where(element => string.Equals(element.Label?.ShownText, text, StringComparison.OrdinalIgnoreCase))
        .Select(label => shown.FindLast(element => element.IsControl && ShownElement.IsWithin(label.SceneObject, element.SceneObject)))
        .OfType<ShownElement>()
        .Distinct();

    private static bool IsIdle(ShownElement element) =>
        !element.CatchesPointer || !CanvasGroup.IsInteractableAt(element.SceneObject) || element.Rect.Control is { IsInteractable: false }
        || element.SceneObject.GetComponents<IPointerClick>() is [_, ..] listeners && !listeners.Any(static one => ((SceneComponent)one).IsRunning);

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
