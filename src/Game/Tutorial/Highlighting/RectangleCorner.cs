namespace Ironwake.Tutorial.Highlighting;

/// <summary>The corner of the screen that one of the mask's sheets covers.</summary>
public enum RectangleCorner
{
    TopLeft,
    TopRight,
    BottomRight,
    BottomLeft,
}
