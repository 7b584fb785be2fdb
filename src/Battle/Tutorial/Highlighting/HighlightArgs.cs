using System.Numerics;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Tutorial.Highlighting;

/// <summary>Where on the screen the highlighted thing is, border included, in pixels from the lower left.</summary>
public sealed record HighlightArgs(Vector2 CenterPosition, Vector2 BottomLeftPosition, Vector2 Size);

/// <summary>Works out where things are on the screen, and leaves a border around them.</summary>
public sealed class HighlightArgsFactory(ICamera camera)
{
    public const int HIGHLIGHT_BORDER_IN_PIXELS = 16;

    /// <summary>For an element of the interface.</summary>
    /// <param name="sizeMultiplier">Above 1 for elements that show more than their rectangle holds.</param>
    public HighlightArgs CreateForOnCanvasObject(RectTransform rectTransform, float sizeMultiplier)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        rectTransform.GetWorldCorners(corners);
        (Vector2 bottomLeft, Vector2 topRight) = (corners[0], corners[2]);

        Vector2 size = rectTransform.Size * rectTransform.Transform.Scale;
        return CreateWithBorder(
            (bottomLeft + topRight) / 2, bottomLeft + size * (1 - sizeMultiplier) / 2, size * sizeMultiplier);
    }

    /// <summary>For a thing in the world. Position and size are in metres.</summary>
    public HighlightArgs CreateForInStageObject(Vector2 position, Vector2 size)
    {
        Vector2 pixelsPerM = new Vector2(camera.PixelWidth, camera.PixelHeight) / camera.GetSize();
        return CreateWithBorder(ToScreen(position), ToScreen(position - size / 2), size * pixelsPerM);
    }

    private static HighlightArgs CreateWithBorder(Vector2 centre, Vector2 bottomLeft, Vector2 size)
    {
        Vector2 border = new(HIGHLIGHT_BORDER_IN_PIXELS);
        return new HighlightArgs(centre, bottomLeft - border, size + 2 * border);
    }

    private Vector2 ToScreen(Vector2 position)
    {
        Vector3 point = camera.WorldToScreenPoint(new Vector3(position, 0));
        return new Vector2(point.X, point.Y);
    }
}

/// <summary>Something that the tutorial can point at.</summary>
public interface IHighlightable
{
    HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory);
}
