using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// The one family of buttons. Each builder dresses the component that it is given; the controller initialises it.
/// <code>
/// RetryButton = frame.Actions.AddSecondaryButton(new CanvasGroupButton(), "RetryButton", "UI/Retry", icon: "Retry"),
/// </code>
/// A button without a key has a <see cref="Caption"/> that its controller writes.
/// </summary>
internal static class Buttons
{
    public const float TabWidth = 176;
    public const float NarrowTabWidth = 128;

    private const string CaptionId = "Caption";
    private const float LeastSecondaryWidth = 224;
    private const float CardButtonWidth = 272;
    private const float QuietGap = 12;
    private const float NewMarkSize = 16;
    private const float MarkInset = 12;

    /// <summary>The red one, as wide as the side column.</summary>
    public static T AddPrimaryButton<T>(this SceneComponent parent, T button, string id, TextKey? key, string? icon = null)
        where T : ClickableTogglable =>
        parent.AddWordButton(button, id, key, icon, ButtonLooks.Primary, new Vector2(Theme.SideColumnWidth, Theme.ButtonHeight));

    /// <summary>A black one for the action row. It widens for a long text.</summary>
    public static T AddSecondaryButton<T>(this SceneComponent parent, T button, string id, TextKey? key, string? icon = null)
        where T : ClickableTogglable =>
        parent.AddWordButton(button, id, key, icon, ButtonLooks.Secondary, new Vector2(LeastSecondaryWidth, Theme.ButtonHeight));

    /// <summary>A lower one for cards, panels and dialogs.</summary>
    public static T AddPanelButton<T>(
        this SceneComponent parent, T button, string id, TextKey? key, string? icon = null, bool isPrimary = false)
        where T : ClickableTogglable =>
        parent.AddWordButton(
            button, id, key, icon, isPrimary ? ButtonLooks.Primary : ButtonLooks.OnPanel,
            new Vector2(isPrimary ? CardButtonWidth : LeastSecondaryWidth, Theme.SmallButtonHeight));

    /// <summary>A square with a picture; black unless another look is given.</summary>
    public static T AddIconButton<T>(
        this SceneComponent parent, T button, string id, string icon, ControlLook? look = null, float size = Theme.SmallButtonHeight)
        where T : ClickableTogglable
    {
        ButtonFace face = parent.AddButtonFace(id, look ?? ButtonLooks.Secondary, new Vector2(size));
        face.AddFace(face.AddIcon(icon));
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>A small word without a fill, for what is seldom wanted.</summary>
    public static T AddQuietButton<T>(this SceneComponent parent, T button, string id, TextKey key, string icon)
        where T : ClickableTogglable
    {
        ButtonFace face = parent.AddButtonFace(id, ButtonLooks.Quiet, new Vector2(Theme.SmallButtonHeight))
            .AsRow(QuietGap, new Edges(Theme.Gap, 0), Anchor.Centre);
        face.SceneObject.AddComponent(new ContentFitter { FitsWidth = true });
        face.AddIconAndCaption(icon, Theme.SmallIconSize, key, Theme.Caption);
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>A picture over a word, for the action row. The controller sets <see cref="ClickableTogglable.IsSelected"/>.</summary>
    public static T AddTabButton<T>(this SceneComponent parent, T button, string id, TextKey? key, string icon, float width = TabWidth)
        where T : ClickableTogglable
    {
        ButtonFace face = parent.AddButtonFace(id, ButtonLooks.Secondary, new Vector2(width, Theme.ButtonHeight))
            .AsColumn(Theme.SmallGap, alignment: Anchor.Centre);
        face.AddIconAndCaption(icon, Theme.SmallIconSize, key, Theme.Caption);
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>
    /// An empty button, for one of a screen's own kind: fill it, give <see cref="Control.AddFace"/> what is to change its
    /// colour, and add the clickable component to its object.
    /// </summary>
    public static ButtonFace AddButtonFace(this SceneComponent parent, string id, ControlLook look, Vector2 size)
    {
        ButtonFace face = CreateButtonFace(id, look, size);
        parent.SceneObject.AddChild(face.SceneObject);
        return face;
    }

    /// <summary>The same on an object without a parent, for a template.</summary>
    public static ButtonFace CreateButtonFace(string id, ControlLook look, Vector2 size)
    {
        Image background = new SceneObject(id)
            .AddComponent(new Image { Colour = look.Normal.Back, CornerRadius = Theme.CornerRadius }).Sized(size.X, size.Y);
        background.SceneObject.AddComponent<CanvasGroup>();
        return background.SceneObject.AddComponent(new ButtonFace { Background = background, Look = look });
    }

    /// <summary>The red dot that says "new", hidden until the controller shows it.</summary>
    public static SceneObject AddNewMark(this SceneComponent button) => button
        .AddCircle("NewMark", NewMarkSize, Theme.Red).Floating().Pin(Anchor.TopLeft, new Vector2(MarkInset, -MarkInset)).Hidden().SceneObject;

    /// <summary>The label with a button's words.</summary>
    public static Label Caption(this ClickableTogglable button) => button.SceneObject.GetChild(CaptionId).GetRequiredComponent<Label>();

    private static T AddWordButton<T>(
        this SceneComponent parent, T button, string id, TextKey? key, string? icon, ControlLook look, Vector2 leastSize)
        where T : ClickableTogglable
    {
        ButtonFace face = parent.AddButtonFace(id, look, leastSize).AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0), Anchor.Centre);
        face.SceneObject.AddComponent(new ContentFitter { FitsWidth = true, LeastWidth = leastSize.X });
        face.AddIconAndCaption(icon, Theme.IconSize, key, Theme.Heading);
        return face.SceneObject.AddComponent(button);
    }

    private static void AddIconAndCaption(this ButtonFace face, string? icon, float iconSize, TextKey? key, TextStyle style)
    {
        if (icon is not null)
            face.AddFace(face.AddIcon(icon, iconSize));
        face.AddFace(face.AddText(CaptionId, key, style with { Wraps = false }));
    }
}
