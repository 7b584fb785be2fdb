using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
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
        Image sign = frame.Sheet.AddCircle(id, RandomSignSize, Theme.Red)
            .Pin(Anchor.Bottom, new Vector2(x, (1 - Horizon) * frame.Sheet.Height + Theme.ZoneGap)).Arriving(from: Vector2.Zero);
        sign.AddIcon("Dice", DiceSize);
        return new SkirmishCruiserPreview(place.AddHull(null, x, HullLength, facesLeft: x > 0, isArmed: true), sign.SceneObject);
    }
}
