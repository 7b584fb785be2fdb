using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// A panel over a shade that keeps the pointer from the screen behind. It is hidden until its controller activates
/// <see cref="Root"/>, and as high as its content. Escape presses its close button, or does nothing if it has none.
/// </summary>
internal sealed class Dialog
{
    public const float NarrowWidth = 720;
    public const float WideWidth = 960;

    private readonly RectTransform _header;
    private SceneObject? _closeButton;

    public Dialog(SceneComponent parent, string id, float width = NarrowWidth)
    {
        Image shade = parent.SceneObject.AddChild(id).AddComponent(new Image { Colour = Theme.Shade }).Hidden().Floating().Stretch();
        shade.Arriving(from: Vector2.Zero);
        Root = shade.SceneObject;
        Root.AddComponent(new EscapeHandler(PressClose, EscapeRank.Dialog));

        Panel = shade.AddColumnPanel("Panel", Theme.CardGap).Tinted(Theme.Silhouette).Sized(width, 0).Arriving();
        _header = Panel.AddRow("Header", alignment: Anchor.Right);
        Body = Panel.AddColumn("Body");
        Actions = Panel.AddRow("Actions", alignment: Anchor.Right);
    }

    /// <summary>What is shown and hidden.</summary>
    public SceneObject Root { get; }

    public Image Panel { get; }

    /// <summary>A column.</summary>
    public RectTransform Body { get; }

    /// <summary>A row that ends at the right, for <see cref="Buttons.AddPanelButton"/>.</summary>
    public RectTransform Actions { get; }

    /// <param name="key">Nothing for a title that the controller writes.</param>
    public Label AddTitle(TextKey? key) => _header.AddText("Title", key, Theme.Heading).Growing();

    /// <summary>The cross in the corner; it comes after the title.</summary>
    public T AddClose<T>(T button) where T : ClickableTogglable =>
        ClosesWith(_header.AddIconButton(button, "CloseButton", "Close", ButtonLooks.OnPanel));

    /// <summary>Names the button that Escape presses, such as "Cancel".</summary>
    public T ClosesWith<T>(T button) where T : ClickableTogglable
    {
        _closeButton = button.SceneObject;
        return button;
    }

    private void PressClose()
    {
        if (_closeButton is { IsActiveInHierarchy: true } && _closeButton.GetRequiredComponent<ClickableTogglable>().IsEnabled)
            PointerRouter.Click(_closeButton);
    }
}
