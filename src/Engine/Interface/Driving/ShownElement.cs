namespace Ironwake.Engine.Interface.Driving;

/// <summary>A rectangle of the interface as the player finds it.</summary>
/// <param name="Window">The part of the screen that the clip areas above it leave, in pixels.</param>
/// <param name="CatchesPointer">Whether the groups above it let the pointer find it.</param>
/// <param name="IsInFront">False behind something that fills the screen, such as a dialog's shade.</param>
internal sealed record ShownElement(RectTransform Rect, Rect Window, bool IsClipped, bool CatchesPointer, bool IsInFront)
{
    public SceneObject SceneObject => Rect.SceneObject;

    /// <summary>The label on it, if that has words to show.</summary>
    public Label? Label => Rect.Graphic is Label { IsRunning: true, Colour.A: > 0, ShownText.Length: > 0 } label ? label : null;

    /// <summary>Whether it does something when it is pressed.</summary>
    public bool IsControl => CatchesPointer
        && CanvasGroup.IsInteractableAt(SceneObject)
        && Rect.Control is not { IsInteractable: false }
        && SceneObject.Components.Any(static component => component is IPointerClick or Slider or InputField && component.IsRunning);

    /// <summary>All that the canvases show, in the order of drawing.</summary>
    public static List<ShownElement> FindAll(GameHost host)
    {
        Rect screen = host.Screen.SafeArea;
        List<ShownElement> found = [];
        foreach (Canvas canvas in host.Interface.Canvases)
        {
            LayoutGroup.RefreshNow(canvas.SceneObject);
            if (CanvasGroup.OpacityAt(canvas.SceneObject) > 0)
                Collect(canvas.SceneObject, screen, isClipped: false, catchesPointer: true);
        }

        int curtain = found.FindLastIndex(element => element is { CatchesPointer: true, Rect.Graphic: { IsRunning: true, TakesHits: true } }
            && ScreenLint.Holds(element.Rect.WorldBounds, screen));
        return [.. found.Select((element, i) => element with { IsInFront = i >= curtain })];

        void Collect(SceneObject at, Rect window, bool isClipped, bool catchesPointer)
        {
            if (at.RectTransform is { } rect)
            {
                if (rect.Group is { IsRunning: true, Opacity: <= 0 } || at.Transform.Scale is { X: 0 } or { Y: 0 })
                    return;
                catchesPointer &= rect.Group is not { IsRunning: true, CatchesPointer: false };
                found.Add(new ShownElement(rect, window, isClipped, catchesPointer, IsInFront: true));
                if (rect.Clip is { IsRunning: true })
                    (window, isClipped) = (window.Intersect(rect.WorldBounds), true);
            }

            foreach (SceneObject child in at.Children.Where(static child => child.IsActiveInHierarchy && child.RectTransform?.Canvas is null))
                Collect(child, window, isClipped, catchesPointer);
        }
    }

    /// <summary>Whether an object is another one, or lies below it.</summary>
    public static bool IsWithin(SceneObject? inner, SceneObject outer) => inner is not null && (inner == outer || IsWithin(inner.Parent, outer));

    /// <param name="id">Its name, perhaps after those of some of its ancestors: "Shop/BackButton".</param>
    public bool HasId(string id)
    {
        string[] names = id.Split('/');
        if (SceneObject.Name != names[^1])
            return SceneObject.Name == id;

        int next = names.Length - 2;
        for (SceneObject? at = SceneObject.Parent; at is not null && next >= 0; at = at.Parent)
            next -= at.Name == names[next] ? 1 : 0;
        return next < 0;
    }
}
