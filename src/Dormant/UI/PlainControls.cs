/*
 * Builds simple controls out of child objects, images and labels, so that a caller gets a working
 * one from a single call. Buttons, dropdowns and input fields start from AddControl, which makes
 * the root with its background and look. Toggles and sliders build their own row, because only the
 * box or the knob is their background. Starting values are set before the caller's handler is
 * hooked, so it hears only of later changes. The looks at the end give the colours for each state.
 */
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;

namespace Ironwake.UI;

/// <summary>
/// Plain controls for developers' panels and tests; the game's screens have their own, with a theme. Each call adds a child
/// with everything that it needs and returns its component.
/// </summary>
internal static class PlainControls
{
    private const float ControlHeight = 48;
    private const float TextMargin = 12;
    private const float CornerRadius = 8;

    /// <summary>Text that is as high as it needs to be.</summary>
    public static Label AddLabel(this SceneComponent parent, string text, TextStyle? style = null)
    {
        Label label = parent.SceneObject.AddChild("Label").AddComponent(new Label(text, style ?? TextStyles.Body));
        // Fits the height only; the width is left to the parent's layout or the caller.
        label.SceneObject.AddComponent(new ContentFitter { FitsHeight = true });
        return label;
    }

    /// <summary>A button with a text in its middle; black on white unless another look is given.</summary>
    public static Button AddButton(this SceneComponent parent, string text, Action? onClick = null, ControlLook? look = null)
    {
        Button button = parent.AddControl(new Button(), "Button", look ?? PlainLooks.Light);
        // As a face of the button, the text changes colour with the button's state.
        button.AddFace(button.SceneObject.AddChild("Label")
            .AddComponent(new Label(text, TextStyles.Control)).Stretch(new Edges(TextMargin, 4)));
        if (onClick is not null)
            button.Clicked += onClick;
        return button;
    }

    /// <summary>A box to tick, with a text beside it.</summary>
    public static Toggle AddToggle(this SceneComponent parent, string text, bool isOn = false, Action<bool>? onChange = null)
    {
        const float Box = 32;
        SceneObject row = parent.SceneObject.AddChild("Toggle");
        // The colourless image gives the whole row its size of 320 by 48, while only the box, the
        // mark and the text are seen.
        row.AddComponent(new Image { Colour = Colour.Clear }).Sized(320, ControlHeight);
        Toggle toggle = row.AddComponent<Toggle>();

        Image box = toggle.AddImage("Box").Pin(Anchor.Left, Vector2.Zero, new Vector2(Box));
        box.CornerRadius = CornerRadius;
        // A margin of 7 on each side leaves a mark of 32 - 14 = 18 in the box.
        Image mark = box.AddImage("Mark").Stretch(7);
        mark.CornerRadius = CornerRadius / 2;
        mark.Colour = Palette.Accent;
        // The text starts at 32 + 12 = 44, clear of the box.
        Label label = row.AddChild("Label").AddComponent(new Label(text, TextStyles.Body)).Stretch(new Edges(Box + TextMargin, 0, 0, 0));

        toggle.Background = box;
        toggle.AddFace(label);
        toggle.Look = PlainLooks.Tick;
        toggle.Mark = mark;
        // Comes after the mark is assigned, so that the mark can show the starting state.
        toggle.SetSilently(isOn);
        if (onChange is not null)
            toggle.Changed += onChange;
        return toggle;
    }

    public static Slider AddSlider(
        this SceneComponent parent, float minimum, float maximum, float value, Action<float>? onChange = null)
    {
        const float Track = 10;
        const float Knob = 28;
        SceneObject row = parent.SceneObject.AddChild("Slider");
        row.AddComponent(new Image { Colour = Colour.Clear }).Sized(320, ControlHeight);
        Slider slider = row.AddComponent<Slider>();

        // Half a knob is left free at each end. In a row of 320 the way is 320 - 28 = 292 wide,
        // and a knob centred on either end stays within the row.
        RectTransform way = slider.AddRect("Way").Stretch(new Edges(Knob / 2, 0));
        Image groove = AddTrack(way, "Groove", Colour.White.WithAlpha(0.2f));
        Image bar = AddTrack(way, "Bar", Palette.Accent);
        // Lets the slider show its value by how much of the bar is filled, over a groove of the
        // same shape.
        bar.Fill = ImageFill.Horizontal;
        Image knob = way.AddImage("Knob").Pin(Anchor.Centre, Vector2.Zero, new Vector2(Knob));
        knob.CornerRadius = Knob / 2;

        slider.Bar = bar;
        slider.Handle = knob.RectTransform;
        slider.Background = knob;
        slider.Look = PlainLooks.Tick;
        // The range comes first, as the value only has a meaning within it.
        slider.SetRange(minimum, maximum);
        slider.SetSilently(value);
        if (onChange is not null)
            slider.Changed += onChange;
        return slider;

        // Anchored to both ends of the way, with 0 added to the width, so a track is as wide as
        // the way. A radius of half its height makes the ends round.
        static Image AddTrack(RectTransform way, string name, Colour colour)
        {
            Image track = way.AddImage(name);
            track.Colour = colour;
            track.CornerRadius = Track / 2;
            track.RectTransform.SetAnchors(Anchor.Left, Anchor.Right);
            track.RectTransform.SizeDelta = new Vector2(0, Track);
            return track;
        }
    }

    public static Dropdown AddDropdown(
        this SceneComponent parent, IEnumerable<DropdownOption> options, int index = -1, Action<int>? onChange = null)
    {
        // The entries of the open list are plain buttons too, made by AddButton.
        Dropdown plain = new() { AddEntryButton = static (list, option) => list.AddButton(option.Text) };
        Dropdown dropdown = parent.AddControl(plain, "Dropdown", PlainLooks.Light);
        // The picture is 48 - 16 = 32 wide and begins at 10, so it ends at 42, before the label at
        // 48.
        Image picture = dropdown.AddImage("Picture").Pin(Anchor.Left, new Vector2(10, 0), new Vector2(ControlHeight - 16));
        Label label = dropdown.SceneObject.AddChild("Label")
            .AddComponent(new Label("", TextStyles.Control)).Stretch(new Edges(ControlHeight, 4));
        Label arrow = dropdown.SceneObject.AddChild("Arrow").AddComponent(new Label("▾", TextStyles.Control with { LargestSize = 32 }))
            .Pin(Anchor.Right, new Vector2(-8, 0), new Vector2(28, 28));

        dropdown.Label = label;
        dropdown.Picture = picture;
        dropdown.AddFace(label);
        // The arrow is a face like the label, so both change colour together.
        dropdown.AddFace(arrow);
        // The index points into the options, so they have to be there first.
        dropdown.SetOptions(options);
        dropdown.SetSilently(index);
        if (onChange is not null)
            dropdown.Changed += onChange;
        return dropdown;
    }

    public static InputField AddInputField(this SceneComponent parent, string placeholder, Action<string>? onSubmit = null)
    {
        // Text can grow longer than the field, so everything typed or marked lies in a window that
        // clips what sticks out.
        InputField field = parent.AddControl(new InputField(), "InputField", PlainLooks.Field);
        RectTransform window = field.AddRect("Window").Stretch(new Edges(TextMargin, 4));
        window.SceneObject.AddComponent<ClipArea>();
        // Typed text stays on one line, and tags in it are shown as they are instead of being
        // carried out.
        TextStyle style = TextStyles.Body with { Wraps = false, HasMarkup = false };

        // Starts with no width, so nothing looks selected until the field sizes it.
        Image selection = window.AddImage("Selection").Pin(Anchor.Left, Vector2.Zero, new Vector2(0, 30));
        selection.RectTransform.Pivot = Anchor.Centre;
        selection.Colour = Palette.Accent.WithAlpha(0.5f);
        Label hint = window.SceneObject.AddChild("Placeholder").AddComponent(new Label(placeholder, style)).Stretch();
        hint.Colour = Palette.Ink.WithAlpha(0.45f);
        Label label = window.SceneObject.AddChild("Text").AddComponent(new Label("", style));
        label.RectTransform.Pivot = Anchor.Left;
        label.Stretch();
        Image caret = window.AddImage("Caret").Pin(Anchor.Left, Vector2.Zero, new Vector2(2, 28));
        caret.Colour = Palette.Accent;

        // Only the typed text is a face. The placeholder isn't, and so keeps its fainter colour in
        // every state.
        field.AddFace(label);
        field.Label = label;
        field.Placeholder = hint;
        field.Selection = selection;
        field.Caret = caret;
        if (onSubmit is not null)
            field.Submitted += onSubmit;
        return field;
    }

    /// <summary>
    /// Sets the background and the look before the control joins its object, so that it has both
    /// from the start. The object is 220 by 48 unless the caller resizes it.
    /// </summary>
    private static T AddControl<T>(this SceneComponent parent, T control, string name, ControlLook look) where T : Control
    {
        SceneObject root = parent.SceneObject.AddChild(name);
        control.Background = root.AddComponent(new Image { CornerRadius = CornerRadius }).Sized(220, ControlHeight);
        control.Look = look;
        return root.AddComponent(control);
    }
}

/// <summary>The colours of plain controls.</summary>
internal static class PlainLooks
{
    /// <summary>Black on white, for actions on a panel.</summary>
    public static readonly ControlLook Light = new()
    {
        Normal = new(Palette.Paper, Palette.Ink),
        Hovered = new(Colour.FromBytes(214, 214, 220), Palette.Ink),
        Pressed = new(Palette.Accent, Palette.Paper),
        Selected = new(Palette.Accent, Palette.Paper),
    };

    /// <summary>White on red, for the one action that matters or destroys.</summary>
    public static readonly ControlLook Accent = new()
    {
        Normal = new(Palette.Accent, Palette.Paper),
        Hovered = new(Colour.FromBytes(220, 82, 54), Palette.Paper),
        Pressed = new(Colour.FromBytes(140, 40, 22), Palette.Paper),
        Selected = new(Palette.Paper, Palette.Accent),
    };

    /// <summary>A white box or knob on a panel, with white text beside it.</summary>
    public static readonly ControlLook Tick = new()
    {
        Normal = new(Palette.Paper, Palette.Paper),
        Hovered = new(Colour.FromBytes(214, 214, 220), Palette.Paper),
        Pressed = new(Colour.FromBytes(190, 190, 198), Palette.Paper),
        Selected = new(Palette.Paper, Palette.Paper),
    };

    /// <summary>Black on white, whatever the pointer does: for text that is typed.</summary>
    public static readonly ControlLook Field = new()
    {
        Normal = new(Colour.FromBytes(226, 226, 230), Palette.Ink),
        Hovered = new(Palette.Paper, Palette.Ink),
        Pressed = new(Palette.Paper, Palette.Ink),
        Selected = new(Palette.Paper, Palette.Ink),
    };
}
