/*
 * Lets a text layout be drawn as a renderer in the scene. Text and Style write straight to the one
 * layout that Bounds and Draw read, so both follow a change.
 */
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Text;

namespace Ironwake.Scenes.Test.Describing;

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

    /// <summary>
    /// The layout's area is scaled with the object: 3 by 1 at scale 2 gives 6 by 2.
    /// </summary>
    public override Rect Bounds =>
        Rect.FromCentre(Transform.TransformPoint(_layout.Area.Centre), _layout.Area.Size * Transform.Scale);

    protected override void Draw(DrawList list) => _layout.Draw(list, Transform.LocalToWorld, Colour.White);
}
