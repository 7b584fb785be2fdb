using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Text;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Places elements, and builds plain controls for developers' panels; the game's screens have their own, with a theme.
/// Each call adds a child with everything that it needs and returns its component.
/// <code>
/// Image orders = canvas.AddPanel("Orders").Pin(Anchor.BottomRight, new(-24, 24), new(340, 0)).StackDown(12, padding: 24);
/// orders.AddButton(texts["Repair"], Repair);
/// orders.AddButton(texts["Delete"], Delete, ControlLook.Accent);
/// </code>
/// </summary>
public static class InterfaceBuilding
{
    private const float ControlHeight = 48;
    private const float TextMargin = 12;

    /// <summary>Adds a root object with a canvas over the whole screen.</summary>
    public static Canvas AddCanvas(this Scene scene, string name, int sortingOrder = 0)
    {
        SceneObject root = new(name);
        Canvas canvas = root.AddComponent(new Canvas { SortingOrder = sortingOrder });
        scene.Add(root);
        return canvas;
    }

    /// <summary>Puts a rectangle at one of the nine places of its parent, by the same place of its own.</summary>
    /// <param name="size">A measure of 0 is left to the content, if the element fits itself to that.</param>
    public static T Pin<T>(this T element, Vector2 anchor, Vector2 offset, Vector2 size) where T : SceneComponent =>
        element.Pin(anchor, offset).Sized(size.X, size.Y);

    /// <summary>The same for an element that knows its size.</summary>
    public static T Pin<T>(this T element, Vector2 anchor, Vector2 offset = default) where T : SceneComponent
    {
        RectTransform rect = RectOf(element);
        Vector2 size = rect.Size;
        rect.SetAnchors(anchor, anchor);
        rect.Pivot = anchor;
        rect.Size = size;
        rect.AnchoredPosition = offset;
        return element;
    }

    /// <summary>Lets a rectangle fill its parent but for the margins.</summary>
    public static T Stretch<T>(this T element, Edges margins = default) where T : SceneComponent
    {
        RectTransform rect = RectOf(element);
        rect.SetAnchors(Vector2.Zero, Vector2.One);
        rect.SetOffsets(new Vector2(margins.Left, margins.Bottom), new Vector2(-margins.Right, -margins.Top));
        return element;
    }

    /// <summary>Sets the size where a layout or the anchors decide the place.</summary>
    /// <remarks>A measure of 0 is left to the content, if the element fits itself to that.</remarks>
    public static T Sized<T>(this T element, float width, float height) where T : SceneComponent
    {
        RectTransform rect = RectOf(element);
        rect.Size = new Vector2(width, height);
        if (rect.Fitter is { } fitter)
        {
            fitter.FitsWidth &= width == 0;
            fitter.FitsHeight &= height == 0;
        }

        return element;
    }

    /// <summary>Gives an element of a stack a share of the room that the others leave.</summary>
    public static T Growing<T>(this T element, float share = 1) where T : SceneComponent
    {
        RectOf(element).Growth = share;
        return element;
    }

    /// <summary>Takes an element out of its parent's layout, so that it can be pinned over the others.</summary>
    public static T Floating<T>(this T element) where T : SceneComponent
    {
        RectOf(element).IsPlacedByLayout = false;
        return element;
    }

    /// <summary>Stacks what is added from now on from the top, at full width. The element becomes as high as that needs.</summary>
    public static T StackDown<T>(this T element, float spacing = 0, Edges padding = default) where T : SceneComponent
    {
        element.SceneObject.AddComponent(
            new StackLayout { IsVertical = true, Spacing = spacing, Padding = padding, FillsAcross = true });
        element.SceneObject.AddComponent(new ContentFitter { FitsHeight = true });
        return element;
    }

    /// <summary>Stacks what is added from now on from the left, at full height, all equally wide.</summary>
    public static T StackRight<T>(this T element, float spacing = 0, Edges padding = default) where T : SceneComponent
    {
        element.SceneObject.AddComponent(
            new StackLayout { Spacing = spacing, Padding = padding, FillsAcross = true, FillsAlong = true });
        return element;
    }

    /// <summary>An empty rectangle, to hold others.</summary>
    public static RectTransform AddRect(this SceneComponent parent, string name) =>
        parent.SceneObject.AddChild(name).AddComponent<RectTransform>();

    /// <summary>A black panel with round corners that catches the pointer.</summary>
    public static Image AddPanel(this SceneComponent parent, string name) => parent.SceneObject.AddChild(name)
        .AddComponent(new Image { Colour = Palette.Panel, CornerRadius = Palette.PanelRadius });

    /// <summary>A picture that lets the pointer through.</summary>
    public static Image AddImage(this SceneComponent parent, string name, Sprite? sprite = null) => parent.SceneObject
        .AddChild(name).AddComponent(new Image { Sprite = sprite, KeepsAspect = true, TakesHits = false });

    /// <summary>Text that is as high as it needs to be.</summary>
    public static Label AddLabel(this SceneComponent parent, string text, TextStyle? style = null)
    {
        Label label = parent.SceneObject.AddChild("Label").AddComponent(new Label(text, style));
        label.SceneObject.AddComponent(new ContentFitter { FitsHeight = true });
        return label;
    }

    /// <summary>A button with a text in its middle; black on white unless another look is given.</summary>
    public static Button AddButton(this SceneComponent parent, string text, Action? onClick = null, ControlLook? look = null)
    {
        Button button = parent.AddControl(new Button(), "Button", look ?? ControlLook.Light);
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
        row.AddComponent(new Image { Colour = Colour.Clear }).Sized(320, ControlHeight);
        Toggle toggle = row.AddComponent<Toggle>();

        Image box = toggle.AddImage("Box").Pin(Anchor.Left, Vector2.Zero, new Vector2(Box));
        box.CornerRadius = Palette.ControlRadius;
        Image mark = box.AddImage("Mark").Stretch(7);
        mark.CornerRadius = Palette.ControlRadius / 2;
        mark.Colour = Palette.Accent;
        Label label = row.AddChild("Label").AddComponent(new Label(text)).Stretch(new Edges(Box + TextMargin, 0, 0, 0));

        toggle.Background = box;
        toggle.AddFace(label);
        toggle.Look = ControlLook.Tick;
        toggle.Mark = mark;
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

        RectTransform way = slider.AddRect("Way").Stretch(new Edges(Knob / 2, 0));
        Image groove = AddTrack(way, "Groove", Palette.Groove);
        Image bar = AddTrack(way, "Bar", Palette.Accent);
        bar.Fill = ImageFill.Horizontal;
        Image knob = way.AddImage("Knob").Pin(Anchor.Centre, Vector2.Zero, new Vector2(Knob));
        knob.CornerRadius = Knob / 2;

        slider.Bar = bar;
        slider.Handle = knob.RectTransform;
        slider.Background = knob;
        slider.Look = ControlLook.Tick;
        slider.SetRange(minimum, maximum);
        slider.SetSilently(value);
        if (onChange is not null)
            slider.Changed += onChange;
        return slider;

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
        Dropdown dropdown = parent.AddControl(new Dropdown(), "Dropdown", ControlLook.Light);
        Image picture = dropdown.AddImage("Picture").Pin(Anchor.Left, new Vector2(10, 0), new Vector2(ControlHeight - 16));
        Label label = dropdown.SceneObject.AddChild("Label")
            .AddComponent(new Label("", TextStyles.Control)).Stretch(new Edges(ControlHeight, 4));
        Label arrow = dropdown.SceneObject.AddChild("Arrow").AddComponent(new Label("▾", TextStyles.Control with { LargestSize = 32 }))
            .Pin(Anchor.Right, new Vector2(-8, 0), new Vector2(28, 28));

        dropdown.Label = label;
        dropdown.Picture = picture;
        dropdown.AddFace(label);
        dropdown.AddFace(arrow);
        dropdown.SetOptions(options);
        dropdown.SetSilently(index);
        if (onChange is not null)
            dropdown.Changed += onChange;
        return dropdown;
    }

    public static InputField AddInputField(this SceneComponent parent, string placeholder, Action<string>? onSubmit = null)
    {
        InputField field = parent.AddControl(new InputField(), "InputField", ControlLook.Field);
        RectTransform window = field.AddRect("Window").Stretch(new Edges(TextMargin, 4));
        window.SceneObject.AddComponent<ClipArea>();
        TextStyle style = TextStyles.Body with { Wraps = false, HasMarkup = false };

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

        field.AddFace(label);
        field.Label = label;
        field.Placeholder = hint;
        field.Selection = selection;
        field.Caret = caret;
        if (onSubmit is not null)
            field.Submitted += onSubmit;
        return field;
    }

    /// <summary>A list that scrolls. Add its entries to <see cref="ScrollView.Content"/>, which stacks them.</summary>
    public static ScrollView AddScrollView(this SceneComponent parent, string name, float spacing = 0, Edges padding = default)
    {
        Image panel = parent.AddPanel(name);
        panel.SceneObject.AddComponent<ClipArea>();
        ScrollView view = panel.SceneObject.AddComponent<ScrollView>();

        RectTransform content = panel.AddRect("Content");
        content.SetAnchors(Anchor.TopLeft, Anchor.TopRight);
        content.Pivot = Anchor.Top;
        content.SizeDelta = Vector2.Zero;
        content.AnchoredPosition = Vector2.Zero;
        view.Content = content.StackDown(spacing, padding);
        return view;
    }

    private static T AddControl<T>(this SceneComponent parent, T control, string name, ControlLook look) where T : Control
    {
        SceneObject root = parent.SceneObject.AddChild(name);
        control.Background = root.AddComponent(new Image { CornerRadius = Palette.ControlRadius }).Sized(220, ControlHeight);
        control.Look = look;
        return root.AddComponent(control);
    }

    private static RectTransform RectOf(SceneComponent element) =>
        element.SceneObject.RectTransform
        ?? throw new ArgumentException($"{element} is no element of the interface.", nameof(element));
}
