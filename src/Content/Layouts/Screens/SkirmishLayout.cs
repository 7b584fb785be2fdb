using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.SettingsScreen;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The two sides of a skirmish: a panel of choices for each, and below it the cruiser that they come to.</summary>
internal static class SkirmishLayout
{
    private const float Horizon = 0.78f;
    private const float HullX = 500;
    private const float HullLength = 640;
    private const float RandomSignSize = 112;
    private const float DiceSize = 64;
    private const float HazeDarkness = 0.6f;

    /// <summary>Of a hull's picture. The sea hides the rest of a real one.</summary>
    private const float ShareAboveWater = 1040f / 1080;

    private static readonly Vector2 PanelSize = new(640, 312);

    public static SkirmishScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "SkirmishScreen");
        Place place = frame.AddPlace(Skies.Purple, new PlaceView { Horizon = Horizon, Light = (0, 740, 300), Skyline = "TwinCityFlotilla" });
        CanvasGroupButton home = frame.AddBack(new CanvasGroupButton());
        frame.AddTitle("SkirmishMode");

        Image player = AddPanel(frame, "Player", Anchor.TopLeft);
        StringDropdown playerCruiser = player.AddDropdownRow(new StringDropdown(), "PlayerCruiserDropdown", "UI/SkirmishScreen/Cruiser");
        player.AddRect("Note").Growing().AddText("Description", "UI/SkirmishScreen/Description", Theme.Body.Minor()).Stretch(Theme.Gap);

        Image enemy = AddPanel(frame, "Enemy", Anchor.TopRight);
        return frame.Attach(new SkirmishScreenController
        {
            HomeButton = home,
            PlayerCruiserDropdown = playerCruiser,
            AICruiserDropdown = enemy.AddDropdownRow(new StringDropdown(), "AICruiserDropdown", "UI/SkirmishScreen/Cruiser"),
            StrategyDropdown = enemy.AddDropdownRow(new StringDropdown(), "StrategyDropdown", "UI/SkirmishScreen/Strategy"),
            DifficultyDropdown = enemy.AddDifficultyRow("DifficultyDropdown", "UI/SkirmishScreen/Difficulty"),
            PlayerPreview = AddPreview(frame, place, "PlayerRandomSign", -HullX),
            AIPreview = AddPreview(frame, place, "EnemyRandomSign", HullX),
            BattleButton = frame.AddPrimary(new CanvasGroupButtonChunky(), "StartBattleButton", "UI/TrashScreen/StartBattle", "Play"),
        });
    }

    private static Image AddPanel(ScreenFrame frame, string side, Vector2 corner)
    {
        Image panel = frame.Content.AddPanel(side).AsColumn(gap: 0, Theme.CardPadding).Pin(corner, Vector2.Zero, PanelSize);
        panel.AddRect("Head").Sized(0, Theme.SmallButtonHeight).AsRow(padding: new Edges(Theme.Gap, 0))
            .AddText("Heading", $"UI/SkirmishScreen/{side}", Theme.Heading);
        return panel;
    }

    private static SkirmishCruiserPreview AddPreview(ScreenFrame frame, Place place, string id, float x)
    {
        // A cruiser that isn't known yet: a shape in the haze, nearer than the skyline's ships, with a die on it.
        Sprite shape = Pictures.Find("Hulls/Trident");
        Vector2 size = shape.Size * HullLength / shape.Size.X;
        RectTransform sign = frame.Sheet.AddRect(id)
            .Pin(Anchor.Bottom, new Vector2(x, (1 - Horizon) * frame.Sheet.Height - size.Y * (1 - ShareAboveWater)), size).Arriving(from: Vector2.Zero);
        Image haze = sign.AddImage("Shape", shape).Tinted(Colour.Lerp(Skies.Purple.Skyline, Theme.Silhouette, HazeDarkness)).Stretch();
        haze.Transform.LocalRotation = new Rotation(0, x > 0);
        (haze.Fill, haze.IsFillReversed, haze.FillAmount) = (ImageFill.Vertical, true, ShareAboveWater);
        sign.AddCircle("Disc", RandomSignSize, Theme.Silhouette).Pin(Anchor.Bottom, new Vector2(0, Theme.ZoneGap)).AddIcon("Dice", DiceSize);
        return new SkirmishCruiserPreview(place.AddHull(null, x, HullLength, facesLeft: x > 0, isArmed: true), sign.SceneObject);
    }
}
