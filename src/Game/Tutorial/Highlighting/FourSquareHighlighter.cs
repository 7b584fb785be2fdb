using Ironwake.Engine;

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
