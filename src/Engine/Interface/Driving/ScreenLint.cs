using System.Numerics;

namespace Ironwake.Engine.Interface.Driving;

/// <summary>Finds what a player would trip over in the interface as it is now.</summary>
public static class ScreenLint
{
    private const float ToleranceInPixels = 1.5f;

    /// <summary>The share of a font's size by which a line is higher than its letters, above and below.</summary>
    private const float LineSlack = 0.2f;

    /// <summary>One line for each text that is cut or out of its place, each overlap, and each control out of reach.</summary>
    public static List<string> FindFaults(GameHost host)
    {
        List<ShownElement> shown = [.. ShownElement.FindAll(host).Where(static element => element.IsInFront)];
        List<ShownElement> texts = [.. shown.Where(static element => element.Label is not null)];
        return
        [
            .. texts.Select(text => Describe(text, FindTextFault(text))).OfType<string>(),
            .. FindOverlaps(texts),
            .. shown.Where(static element => element.IsControl).Select(control => Describe(control, FindControlFault(control, host))).OfType<string>(),
        ];
    }

    internal static bool Holds(Rect outer, Rect inner) =>
        inner.X >= outer.X - ToleranceInPixels && inner.Max.X <= outer.Max.X + ToleranceInPixels
        && inner.Y >= outer.Y - ToleranceInPixels && inner.Max.Y <= outer.Max.Y + ToleranceInPixels;

    private static string? Describe(ShownElement element, string? fault) =>
        fault is null ? null : $"{element.SceneObject.Path}{(element.Label is { } label ? $" \"{label.ShownText}\"" : "")} {fault}";

    private static string? FindTextFault(ShownElement text)
    {
        Label label = text.Label!;
        Rect ink = FindInk(label);
        if (text.SceneObject.GetComponentInParents<InputField>() is not null)
            return null;
        if (label.IsCut)
            return "is cut";
        if (!Holds(text.Rect.WorldBounds, ink))
            return "is beyond its box";
        if (FindPanel(text.SceneObject) is { } panel && !Holds(panel.WorldBounds, ink))
            return $"is beyond {panel.SceneObject.Name}";
        return text.IsClipped || Holds(text.Window, ink) ? null : "is off the screen";
    }

    private static IEnumerable<string> FindOverlaps(List<ShownElement> texts)
    {
        Rect[] inks = [.. texts.Select(static text => FindInk(text.Label!).Intersect(text.Window))];
        for (int i = 0; i < texts.Count; i++)
        {
            for (int other = i + 1; other < texts.Count; other++)
            {
                if (inks[i].Intersect(inks[other]) is { Width: > ToleranceInPixels, Height: > ToleranceInPixels })
                    yield return Describe(texts[i], $"overlaps {texts[other].SceneObject.Path}")!;
            }
        }
    }

    private static string? FindControlFault(ShownElement control, GameHost host)
    {
        Rect bounds = control.Rect.WorldBounds;
        bool isBackdrop = Holds(bounds, host.Screen.SafeArea);
        if (isBackdrop || control.IsClipped && !control.Window.Contains(bounds.Centre))
            return null;
        if (!control.IsClipped && !Holds(control.Window, bounds))
            return "is off the screen";

        SceneObject? hit = host.Interface.FindHit(bounds.Centre);
        return ShownElement.IsWithin(hit, control.SceneObject) ? null : hit is null ? "can't be hit" : $"is covered by {hit.Path}";
    }

    /// <summary>Where the letters are, in pixels.</summary>
    private static Rect FindInk(Label label)
    {
        Rect lines = label.TextArea;
        Rect letters = Rect.FromCentre(lines.Centre, lines.Size - new Vector2(0, 2 * LineSlack * label.Layout.FontSize));
        return Canvas.ToPixels(letters, label.Transform.LocalToWorld);
    }

    /// <summary>The panel or button that a text stands on. What scrolls may reach beyond it.</summary>
    private static RectTransform? FindPanel(SceneObject text)
    {
        for (SceneObject? at = text.Parent; at is not null && at.RectTransform?.Clip is null; at = at.Parent)
        {
            if (at.RectTransform is { Graphic: Image { Sprite: null, TakesHits: true } } panel)
                return panel;
        }

        return null;
    }
}
