using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>The campaign as a chart of the sea: a sheet for each stage, and below them the strip that turns from one to another.</summary>
internal static class ChartLayout
{
    private const float DotSize = 32;
    private const float DotPitch = 48;
    private const float BorderHeight = 8;
    private const float BorderPitch = 160;

    private static readonly ControlColours ChosenDot = new(Theme.Red, Theme.White);

    private static readonly ControlLook DotLook = new()
    {
        Normal = new(Theme.White, Colour.Clear),
        Hovered = new(Theme.White, Theme.Red),
        Pressed = ChosenDot,
        Selected = ChosenDot,
        Disabled = new(Theme.Empty, Colour.Clear),
    };

    public static LevelsScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "LevelsScreen");
        frame.Scenery.SceneObject.AddChild("OpenSea").AddComponent(new Image { Colour = ChartPicture.DeepSea }).Stretch();
        CanvasGroupButton back = frame.AddBack(new CanvasGroupButton());
        frame.AddTitle("LevelSelect");

        frame.Actions.AddSpacer();
        ButtonController previous = AddArrow(frame.Actions, "PreviousSetButton", "Back");
        Image dots = frame.Actions.AddPanel("Sets").AsRow(gap: 0, new Edges(Theme.CardPadding, 0)).Fitted().Sized(0, Theme.ButtonHeight);
        ButtonController next = AddArrow(frame.Actions, "NextSetButton", "Next");
        frame.Actions.AddSpacer();

        for (int setIndex = 0; setIndex < LevelStages.STAGE_STARTS.Count; setIndex++)
            ChartSheet.Add(frame, setIndex, AddDot(dots, setIndex));

        AddBorder(frame.Scenery, Anchor.Top);
        AddBorder(frame.Scenery, Anchor.Bottom);
        return frame.Attach(new LevelsScreenController
        {
            CancelButton = back,
            HomeButton = frame.HeaderRight.AddIconButton(new HomeButtonController(), "HomeButton", "Home"),
            PreviousSetButton = previous,
            NextSetButton = next,
        });
    }

    /// <summary>The button is gone while it leads nowhere, and a faint one keeps its place.</summary>
    private static ButtonController AddArrow(RectTransform row, string id, string icon)
    {
        Image place = row.AddBox($"{id}Place", Theme.Panel.WithAlpha(0.35f)).Sized(Theme.ButtonHeight, Theme.ButtonHeight);
        place.AddIcon(icon).Tinted(Theme.White.WithAlpha(Alpha.DISABLED));
        return place.AddIconButton(new ButtonController(), id, icon, size: Theme.ButtonHeight);
    }

    private static NavigationFeedbackButton AddDot(Image strip, int setIndex)
    {
        Image root = strip.AddPanel($"SetButton{setIndex + 1}").Tinted(Colour.Clear).Sized(DotPitch, Theme.ButtonHeight);
        Button button = root.SceneObject.AddComponent(new Button { Background = root.AddCircle("Dot", DotSize, Theme.White), Look = DotLook });
        button.AddFace(root.AddCircle("Pip", DotSize / 3, Theme.White));
        return root.SceneObject.AddComponent(new NavigationFeedbackButton { Button = button });
    }

    /// <summary>The chequered scale along a chart's edge.</summary>
    private static void AddBorder(RectTransform scenery, Vector2 edge)
    {
        Image border = scenery.SceneObject.AddChild("Border").AddComponent(new Image { Colour = Theme.Silhouette, TakesHits = false })
            .Pin(edge, Vector2.Zero, new Vector2(ChartPicture.Extent.X, BorderHeight)).AsRow(BorderPitch / 2);
        for (float x = 0; x < ChartPicture.Extent.X; x += BorderPitch)
            border.AddImage("Degree").Tinted(Theme.Window).Sized(BorderPitch / 2, BorderHeight);
    }
}
