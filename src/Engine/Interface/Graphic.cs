using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>
/// An element that is seen. It is drawn after its parent and before its children; an object has one at most.
/// </summary>
public abstract class Graphic : Element
{
    /// <summary>Tints the graphic.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Whether the pointer is caught by the rectangle, also where nothing is drawn.</summary>
    public bool TakesHits { get; set; }

    /// <summary>Adds the triangles in the coordinates of the world.</summary>
    /// <param name="tint">The own colour, with the opacity of all groups.</param>
    protected internal abstract void Draw(DrawList list, Colour tint);

    internal override void OnAttached()
    {
        base.OnAttached();
        if (RectTransform.Graphic.Exists())
            throw new InvalidOperationException($"{SceneObject.Path} has a graphic already; put this one on a child.");
        RectTransform.Graphic = this;
    }
}
