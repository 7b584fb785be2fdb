namespace Ironwake.Engine.Drawing;

/// <summary>A component that draws something in the world.</summary>
public abstract class Renderer : SceneComponent
{
    /// <summary>The coarse order: greater ones are drawn over smaller ones.</summary>
    public int SortingLayer { get; set; }

    /// <summary>The order within a layer; where it is equal, the greater z lies behind.</summary>
    public int SortingOrder { get; set; }

    /// <summary>The area in the world that the drawing covers, valid at any time.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>Adds the triangles, in world coordinates.</summary>
    protected internal abstract void Draw(DrawList list);
}
