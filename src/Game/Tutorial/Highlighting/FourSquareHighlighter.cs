using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Tutorial.Highlighting;

/// <summary>Darkens all but the highlight, and keeps the pointer from it, with four sheets that lie like a windmill's sails.</summary>
public sealed class FourSquareHighlighter : SceneComponent, ICoreHighlighter
{
    private List<RectangleImage> _rectangles = [];

    public void Initialise() => _rectangles = SceneObject.GetComponentsInChildren<RectangleImage>(includeInactive: true);

    public void Highlight(HighlightArgs args)
    {
        foreach (RectangleImage rectangle in _rectangles)
            rectangle.UpdatePosition(args);
        SceneObject.IsActive = true;
    }

    public void Unhighlight() => SceneObject.IsActive = false;
}

/// <summary>One of the mask's four sheets. It is larger than any screen, and its pivot is its lower left corner.</summary>
public sealed class RectangleImage(RectangleCorner corner) : SceneComponent
{
    // On whole pixels, or a hairline of light may fall between two sheets.
    public void UpdatePosition(HighlightArgs args)
    {
        Vector2 sheet = SceneObject.GetRequiredComponent<RectTransform>().Size * Transform.Scale;
        Transform.Position2D = Vector2.Round(args.BottomLeftPosition) + FindOffset(Vector2.Round(args.Size), sheet);
    }

    private Vector2 FindOffset(Vector2 hole, Vector2 sheet) => corner switch
    {
        RectangleCorner.TopLeft => new Vector2(-sheet.X, 0),
        RectangleCorner.TopRight => new Vector2(0, hole.Y),
        RectangleCorner.BottomRight => new Vector2(hole.X, hole.Y - sheet.Y),
        RectangleCorner.BottomLeft => new Vector2(hole.X - sheet.X, -sheet.Y),
        _ => throw new InvalidOperationException($"The mask has no corner {corner}."),
    };
}

/// <summary>The corner of the screen that one of the mask's sheets covers.</summary>
public enum RectangleCorner
{
    TopLeft,
    TopRight,
    BottomRight,
    BottomLeft,
}

/// <summary>The hole in the mask, with whatever frames it.</summary>
public sealed class InverseMaskHighlighter : SceneComponent, ICoreHighlighter
{
    /// <summary>Shown with the mask, which covers the usual way to the menu.</summary>
    public SceneObject? ModalMainMenuButton { get; init; }

    public void Highlight(HighlightArgs args)
    {
        SceneObject.GetRequiredComponent<RectTransform>().Size = args.Size / Transform.Scale;
        Transform.Position2D = args.CenterPosition;
        Show(true);
    }

    public void Unhighlight() => Show(false);

    private void Show(bool isShown)
    {
        SceneObject.IsActive = isShown;
        ModalMainMenuButton?.IsActive = isShown;
    }
}
