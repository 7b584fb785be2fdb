using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// What every screen begins with: a root that fills the window, and in its middle a sheet of the design's size with the
/// zones of the grid. What a screen doesn't use stays empty, and nothing else moves.
/// </summary>
internal sealed class ScreenFrame
{
    private const float ContentTop = Theme.EdgeMargin + Theme.SmallButtonHeight + Theme.ZoneGap;
    private const float ContentBottom = Theme.EdgeMargin + Theme.ButtonHeight + Theme.ZoneGap;
    private const float SideColumnRoom = Theme.SideColumnWidth + Theme.ZoneGap;
    private const float ActionsDelayInS = 0.06f;

    /// <param name="parent">A canvas, or something that is stretched over one.</param>
    public ScreenFrame(SceneComponent parent, string id)
    {
        Root = parent.AddRect(id).Stretch();
        Root.SceneObject.AddComponent(new Transition { ArrivesAtOnce = true });
        Scenery = Root.AddRect("Scenery").Stretch();
        Sheet = Root.AddRect("Sheet").Sized(GameScreen.DesignSize.X, GameScreen.DesignSize.Y);

        Content = Sheet.AddRect("Content").Stretch(new Edges(Theme.SideMargin, Theme.SideMargin, ContentTop, ContentBottom)).Arriving();
        Main = Content.AddRect("Main").Stretch(new Edges(0, SideColumnRoom, 0, 0));
        Side = Content.AddRect("Side").Stretch(new Edges(Content.Width - Theme.SideColumnWidth, 0, 0, 0));

        RectTransform header = Sheet.AddRect("Header")
            .Pin(Anchor.Top, new Vector2(0, -Theme.EdgeMargin), new Vector2(Content.Width, Theme.SmallButtonHeight))
            .Arriving(from: -Theme.ArrivalOffset);
        HeaderLeft = header.AddRect("HeaderLeft").Stretch().AsRow(Theme.CardGap);
        HeaderRight = header.AddRect("HeaderRight").Stretch().AsRow(alignment: Anchor.Right);

        RectTransform footer = Sheet.AddRect("Footer")
            .Pin(Anchor.Bottom, new Vector2(0, Theme.EdgeMargin), new Vector2(Content.Width, Theme.ButtonHeight))
            .Arriving(ActionsDelayInS);
        Actions = footer.AddRect("Actions").Stretch().AsRow();
        ActionsRight = footer.AddRect("ActionsRight").Stretch().AsRow(alignment: Anchor.Right);
    }

    /// <summary>Carries the controller. Dialogs are added to it last.</summary>
    public RectTransform Root { get; }

    /// <summary>Fills the window behind everything else.</summary>
    public RectTransform Scenery { get; }

    /// <summary>1920 by 1080, whatever the window's shape is.</summary>
    public RectTransform Sheet { get; }

    /// <summary>All between header and action row.</summary>
    public RectTransform Content { get; }

    /// <summary>The content's wide left part.</summary>
    public RectTransform Main { get; }

    /// <summary>The content's right part, above the primary button.</summary>
    public RectTransform Side { get; }

    /// <summary>A row that begins at the header's left end: back, then the title.</summary>
    public RectTransform HeaderLeft { get; }

    /// <summary>A row that ends at the header's right end; the wallet is added last.</summary>
    public RectTransform HeaderRight { get; }

    /// <summary>The action row from the left: tabs and secondary buttons.</summary>
    public RectTransform Actions { get; }

    /// <summary>The action row's right end; the primary button is added last.</summary>
    public RectTransform ActionsRight { get; }

    public T AddBack<T>(T button, string id = "BackButton") where T : ClickableTogglable => HeaderLeft.AddIconButton(button, id, "Back");

    public T AddHome<T>(T button) where T : ClickableTogglable => HeaderLeft.AddIconButton(button, "HomeButton", "Home");

    /// <param name="key">Nothing for a title that the controller writes.</param>
    public Label AddTitle(TextKey? key) => HeaderLeft.AddText("Title", key, Theme.Title);

    public Wallet AddWallet() => new(HeaderRight);

    public T AddPrimary<T>(T button, string id, TextKey? key, string? icon = null) where T : ClickableTogglable =>
        ActionsRight.AddPrimaryButton(button, id, key, icon);

    /// <summary>Puts the controller on the root.</summary>
    public T Attach<T>(T controller) where T : SceneComponent => Root.SceneObject.AddComponent(controller);
}
