using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Tutorial.Highlighting;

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
