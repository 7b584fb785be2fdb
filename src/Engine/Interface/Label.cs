using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Text;

namespace Ironwake.Engine.Interface;

/// <summary>Text in a rectangle.</summary>
public sealed class Label : Graphic, IContentSize
{
    private readonly TextLayout _layout;

    public Label(string text = "", TextStyle? style = null) => _layout = new TextLayout(text, style);

    public string Text
    {
        get => _layout.Text;
        set => _layout.Text = value;
    }

    /// <summary>Font, size, alignment, wrapping and the rest. Change a part of it by "with".</summary>
    public TextStyle Style
    {
        get => _layout.Style;
        set => _layout.Style = value;
    }

    /// <summary>How much higher the lines stand than the style says. The rectangle, which a layout may place, stays.</summary>
    public float RaisedBy { get; set; }

    /// <summary>The text as it is read: without markup, and in capitals if the style says so.</summary>
    public string ShownText => _layout.PlainText;

    /// <summary>Where the lines lie, seen from the pivot.</summary>
    public Rect TextArea => Rect.FromCentre(Origin + Layout.Area.Centre, Layout.Area.Size);

    /// <summary>Whether some of the text is left out, or a word is torn, for lack of room.</summary>
    public bool IsCut => Layout.IsCut;

    /// <summary>The text as it is set into the rectangle.</summary>
    internal TextLayout Layout
    {
        get
        {
            _layout.Box = RectTransform.Size;
            return _layout;
        }
    }

    private Vector2 Origin => RectTransform.Area.Min + new Vector2(0, RaisedBy);

    public Vector2 GetContentSize(float width) => _layout.GetPreferredSize(width);

    protected internal override void Draw(DrawList list, Colour tint)
    {
        Matrix3x2 toWorld = Matrix3x2.CreateTranslation(Origin) * Transform.LocalToWorld;
        Layout.Draw(list, toWorld, tint);
    }
}
