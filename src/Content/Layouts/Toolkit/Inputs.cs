using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>Slider, drop-down and text field in the theme's look, for a panel.</summary>
internal static class Inputs
{
    public const float Width = 360;
    public const float Height = 48;

    private const float KnobSize = 28;
    private const float CaretWidth = 2;
    private const float FaintShare = 0.4f;

    private static readonly ControlLook Knob = ButtonLooks.OnPanel with
    {
        Normal = new(Theme.White, Theme.White), Hovered = new(Theme.White, Theme.White), Disabled = new(Theme.Empty, Theme.Empty),
    };

    // No group makes these faint when they are idle.
    private static readonly ControlLook Field = ButtonLooks.OnPanel with { Disabled = null };

    private static readonly ControlLook TextField = Field with
    {
        Pressed = new(Theme.White, Theme.Silhouette), Selected = new(Theme.White, Theme.Silhouette),
    };

    public static Slider AddSliderInput(this SceneComponent parent, string id)
    {
        Image root = parent.AddPanel(id).Tinted(Colour.Clear).Sized(Width, Height);
        RectTransform way = root.AddRect("Way").Stretch(new Edges(KnobSize / 2, (Height - Theme.SmallGap) / 2));
        Image bar = way.AddBar("Groove", 0);
        bar.SceneObject.Parent!.RectTransform!.Stretch();
        Image knob = way.AddCircle("Knob", KnobSize, Theme.White);
        return root.SceneObject.AddComponent(new Slider { Bar = bar, Handle = knob.RectTransform, Background = knob, Look = Knob });
    }

    public static Dropdown AddDropdownInput(this SceneComponent parent, string id)
    {
        Dropdown dropdown = parent.AddField(new Dropdown { AddEntryButton = AddEntry }, id, Field).AsRow(Theme.Gap, new Edges(Theme.Gap, 0));
        dropdown.Picture = dropdown.AddImage("Picture").Sized(Theme.SmallIconSize, Theme.SmallIconSize);
        dropdown.Label = dropdown.AddText("Chosen", Theme.TileName.Shrinking()).Sized(0, Height).Growing();
        dropdown.AddFace(dropdown.Label);
        dropdown.AddFace(dropdown.AddIcon("Down", Theme.TinyIconSize));
        dropdown.SetSilently(-1);
        return dropdown;
    }

    /// <param name="placeholder">Says what belongs there, while the field is empty.</param>
    public static InputField AddTextInput(this SceneComponent parent, string id, TextKey placeholder)
    {
        InputField field = parent.AddField(new InputField(), id, TextField).Sized(Width, Theme.SmallButtonHeight);
        RectTransform window = field.AddRect("Window").Stretch(new Edges(Theme.Gap, 0));
        window.SceneObject.AddComponent<ClipArea>();

        field.Selection = window.AddImage("Selection").Sized(0, Theme.IconSize).Tinted(Theme.Red.WithAlpha(FaintShare));
        field.Placeholder = window.AddText("Placeholder", placeholder, Theme.Value.Minor()).Stretch();
        field.Label = window.AddText("Text", Theme.Value with { Wraps = false, HasMarkup = false });
        field.Label.RectTransform.Pivot = Anchor.Left;
        field.AddFace(field.Label.Stretch());
        field.Caret = window.AddImage("Caret").Sized(CaretWidth, Theme.IconSize).Tinted(Theme.Red);
        return field;
    }

    private static T AddField<T>(this SceneComponent parent, T control, string id, ControlLook look) where T : Control
    {
        control.Background = parent.AddPanel(id).Sized(Width, Height);
        control.Look = look;
        return control.Background.SceneObject.AddComponent(control);
    }

    private static Button AddEntry(RectTransform list, DropdownOption option)
    {
        Button entry = list.AddField(new Button(), option.Text, ButtonLooks.ListRow).AsRow(Theme.Gap, new Edges(Theme.Gap, 0));
        if (option.Picture is { } picture)
            entry.AddFace(entry.AddImage("Picture", picture).Sized(Theme.SmallIconSize, Theme.SmallIconSize));
        Label label = entry.AddText("Caption", Theme.TileName.Shrinking()).Sized(0, Height).Growing();
        label.Text = option.Text;
        entry.AddFace(label);
        return entry;
    }
}
