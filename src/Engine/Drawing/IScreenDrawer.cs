namespace Ironwake.Engine.Drawing;

/// <summary>Something that lies over the world's picture, such as a canvas of the interface.</summary>
public interface IScreenDrawer
{
    /// <summary>Greater ones are drawn over smaller ones.</summary>
    int ScreenOrder { get; }

    /// <summary>Adds the triangles, in screen pixels from the lower left.</summary>
    void DrawOnScreen(DrawList list);
}
