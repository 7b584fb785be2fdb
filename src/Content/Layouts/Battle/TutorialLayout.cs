/*
 * Builds what the tutorial draws over a battle and hands it to a TutorialInitialiser, which AddTo
 * returns. Three highlighters share one stretched parent: shading sheets, a framed hole and a
 * swinging arrow. A menu button and a panel with the explanation lie on the same canvas. All of
 * these start hidden, and showing them is left to the tutorial's own components. AddHighlighters
 * can also be called alone, to put the highlighters under another parent.
 */
using System.Numerics;
using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Battle;

/// <summary>The tutorial's mask, arrow and panel. They lie over the battle's display and under its menu.</summary>
internal static class TutorialLayout
{
    private const int SortingOrder = ModalMenuController.MenuCanvasSortingOrder / 2;
    private const float PanelWidth = 620;

    /// <summary>Below the dials and the captains' names.</summary>
    private const float PanelTop = 152;

    /// <summary>
    /// The side of each square sheet, much larger than a usual screen, so that a sheet reaches past
    /// the edges.
    /// </summary>
    private const float SheetSize = 8192;
    private const float BracketSize = 28;
    private const float ArrowSwing = 14;
    private const float ArrowSwingTimeInS = 0.9f;

    private static readonly Vector2 ArrowSize = new(72, 96);

    public static TutorialInitialiser AddTo(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Tutorial", SortingOrder);
        RectTransform mask = canvas.AddRect("Highlight").Stretch();
        // Made before the highlighters, because the hole's highlighter needs its scene object as
        // well as the initialiser.
        MainMenuButtonController menuButton = canvas.AddKeyButton(new MainMenuButtonController(), "MainMenuButton", "Menu")
            .Pin(Anchor.TopRight, new Vector2(-HudTheme.Margin)).Hidden();

        return canvas.SceneObject.AddComponent(new TutorialInitialiser
        {
            TutorialManager = canvas.SceneObject.AddComponent<TutorialManager>(),
            HighlighterInitialiser = AddHighlighters(mask, menuButton.SceneObject),
            ModalMainMenuButton = menuButton,
            ExplanationPanel = AddPanel(canvas),
        });
    }

    /// <summary>
    /// The button may be null, for a caller that has none. It is passed on as it is to the hole's
    /// highlighter.
    /// </summary>
    public static HighlighterInitialiser AddHighlighters(RectTransform parent, SceneObject? menuButton) =>
        parent.SceneObject.AddComponent(new HighlighterInitialiser
        {
            FourSquareHighlighter = AddSheets(parent),
            InverseHighlighter = AddHole(parent, menuButton),
            ArrowHighlighter = AddArrow(parent),
        });

    private static FourSquareHighlighter AddSheets(RectTransform parent)
    {
        RectTransform mask = parent.AddRect("Mask").Stretch().Hidden();
        // One sheet for each corner, named after it. The highlighter is added to the mask only
        // after the loop, when all its sheets exist.
        foreach (RectangleCorner corner in Enum.GetValues<RectangleCorner>())
        {
            mask.SceneObject.AddChild($"{corner}").AddComponent(new Image { Colour = Theme.Shade })
                .Pin(Anchor.BottomLeft, Vector2.Zero, new Vector2(SheetSize))
                .SceneObject.AddComponent(new RectangleImage(corner));
        }

        return mask.SceneObject.AddComponent<FourSquareHighlighter>();
    }

    /// <summary>Framed like a gunsight.</summary>
    private static InverseMaskHighlighter AddHole(RectTransform parent, SceneObject? menuButton)
    {
        const float QuarterTurn = 90;
        RectTransform hole = parent.AddRect("Hole").Hidden();
        // The order matters, because the index sets the turn: top left 0, bottom left 90, bottom
        // right 180, top right 270 degrees. One picture, drawn for the top left, thus serves all
        // four corners.
        foreach ((int turns, Vector2 corner) in new[] { Anchor.TopLeft, Anchor.BottomLeft, Anchor.BottomRight, Anchor.TopRight }.Index())
        {
            Image bracket = hole.AddRect("Corner").Pin(corner, Vector2.Zero, new Vector2(BracketSize))
                .AddImage("Bracket", Pictures.Find("UI/Tutorial/Bracket")).Stretch();
            // Lets clicks through to whatever the hole frames.
            bracket.TakesHits = false;
            bracket.Transform.LocalRotation = new Rotation(turns * QuarterTurn, IsMirrored: false);
        }

        return hole.SceneObject.AddComponent(new InverseMaskHighlighter { ModalMainMenuButton = menuButton });
    }

    private static ArrowHighlighter AddArrow(RectTransform parent)
    {
        // The head is a single point, and the picture hangs below it. The swing moves only the
        // picture, so it never overwrites a position given to the head.
        RectTransform head = parent.AddRect("Arrow").Pin(Anchor.Centre, Vector2.Zero, Vector2.One).Hidden();
        Image arrow = head.AddImage("Picture", Pictures.Find("UI/Tutorial/Arrow")).Pin(Anchor.Top, Vector2.Zero, ArrowSize);
        arrow.TakesHits = false;
        // Unscaled, so that the arrow keeps swinging while the game's time is stopped.
        head.SceneObject.AddComponent(new Animator(new AnimationClip("Swing", ArrowSwingTimeInS, Swing) { IsLooping = true }) { IsUnscaled = true });
        return head.SceneObject.AddComponent<ArrowHighlighter>();

        // The sine is 0 at time 0 and 1 at time 0.5, so the picture goes from SmallGap below the
        // head to 14 further down. The constant gap keeps it off the point that it shows.
        void Swing(float time) => arrow.RectTransform.AnchoredPosition = new Vector2(0, -Theme.SmallGap - ArrowSwing * MathF.Sin(time * MathF.PI));
    }

    private static ExplanationPanel AddPanel(Canvas canvas)
    {
        Image panel = canvas.AddBox("Explanation", Theme.Silhouette)
            .Pin(Anchor.TopRight, new Vector2(-HudTheme.Margin, -PanelTop), new Vector2(PanelWidth, 0)).Hidden().Arriving();
        // The panel catches clicks itself, so they do not fall through to the battle behind it.
        panel.TakesHits = true;
        // Insets the right edge by all but SmallGap of the panel's width, which leaves a narrow
        // band on the left. It relies on the panel staying PanelWidth wide, while its height
        // follows the panel's.
        panel.AddBox("Stripe", Theme.Red).Stretch(new Edges(0, PanelWidth - Theme.SmallGap, 0, 0));
        RectTransform words = panel.AddRect("Words").Stretch();
        words.AddText("ExplanationText", (Theme.Speech with { Size = Theme.Value.Size }).Shrinking())
            .Stretch(new Edges(Theme.PanelPadding, Theme.CardPadding));

        return panel.SceneObject.AddComponent(new ExplanationPanel
        {
            TextDisplayer = words.SceneObject.AddComponent<TextDisplayer>(),
            OkButton = AddButton("OkButton", icon: null),
            DoneButton = AddButton("DoneButton", "Tick"),
        });

        // Both buttons take the same corner, so there is room for one at a time. The id is the
        // object's name and also its key in the tutorial's table: "OkButton" reads "UI/OkButton".
        ExplanationDismissButton AddButton(string id, string? icon) => panel
            .AddPanelButton(new ExplanationDismissButton(), id, new TextKey(TableName.Tutorial, $"UI/{id}"), icon, isPrimary: true)
            .Pin(Anchor.BottomRight, new Vector2(-Theme.CardPadding, Theme.CardPadding));
    }
}
