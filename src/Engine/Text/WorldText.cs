/*
 * Shows a text layout through its object's transform. Text and Style are kept in the layout alone,
 * and both Bounds and Draw read it, so a change to either shows in both.
 */
using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Text;

/// <summary>Text in the world, around its object's position. Sizes are metres.</summary>
public sealed class WorldText : Renderer
{
    private readonly TextLayout _layout = new("", new TextStyle
    {
        Size = 1,
        Horizontal = HorizontalAlignment.Centre,
        Vertical = VerticalAlignment.Middle,
    });

    public string Text
    {
        get => _layout.Text;
        set => _layout.Text = value;
    }

    public TextStyle Style
    {
        get => _layout.Style;
        set => _layout.Style = value;
    }

    /// <summary>Multiplies the colours of the style and the markup.</summary>
    public Colour Tint { get; set; } = Colour.White;

    public override Rect Bounds
    {
        get
        {
            Rect area = _layout.Area;
            Vector2 first = Transform.TransformPoint(area.Min);
            // Starts at a real corner, because an empty rectangle at 0, 0 would draw the world's
            // origin into the bounds.
            Rect bounds = new(first.X, first.Y, 0, 0);
            // Turned by 45 degrees, a 2 by 2 square has its Min and Max above each other, so those
            // two alone would give a width of 0.
            ReadOnlySpan<Vector2> corners =
                [area.Max, new(area.X + area.Width, area.Y), new(area.X, area.Y + area.Height)];
            foreach (Vector2 corner in corners)
            {
                Vector2 point = Transform.TransformPoint(corner);
                bounds = bounds.Union(new Rect(point.X, point.Y, 0, 0));
            }

            return bounds;
        }
    }

    protected internal override void Draw(DrawList list) => _layout.Draw(list, Transform.LocalToWorld, Tint);
}
