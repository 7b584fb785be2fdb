using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>Builds one set of levels from its row: the sea, what lies in it, and the buttons.</summary>
internal static class ChartSheet
{
    private const float CompassSize = 200;
    private const float ShipLength = 72;
    private const float HiddenCaptainSize = 56;
    private const float BetweenArrivalsInS = 0.05f;

    private static readonly string[] Ships = ["Units/Frigate", "Units/Destroyer"];

    public static void Add(ScreenFrame frame, int setIndex, NavigationFeedbackButton dot)
    {
        string name = $"Set{setIndex + 1:00}";
        ChartRow row = ContentRows.Read<ChartRow>(ChartRow.Folder, name);
        int firstLevelIndex = LevelStages.STAGE_STARTS[setIndex];

        RectTransform sheet = frame.Scenery.AddRect(name).Sized(frame.Sheet.Width, frame.Sheet.Height).Hidden().Arriving(from: Vector2.Zero);
        sheet.AddImage("Sea", new ChartPicture(name, row, seed: setIndex)).Sized(ChartPicture.Extent.X, ChartPicture.Extent.Y);
        AddOrnaments(sheet, row);
        sheet.AddText("SeaName", $"UI/LevelsScreen/{name}", Theme.Caption).Pin(
            Anchor.TopLeft, new Vector2(Theme.SideMargin + Theme.SmallButtonHeight + Theme.CardGap, -Theme.EdgeMargin - Theme.SmallButtonHeight));

        RectTransform trails = sheet.AddRect("Trails");
        foreach ((ChartRow.Spot from, ChartRow.Spot to) in row.Levels.Zip(row.Levels.Skip(1)))
            trails.SceneObject.AddChild("Trail").AddComponent(new Trail(FromMiddle(from), FromMiddle(to)));

        foreach (ChartRow.NumberedSpot secret in row.SecretLevels)
            AddSecretLevel(sheet, secret);
        foreach (ChartRow.NumberedSpot quest in row.SideQuests)
            SideQuestMarker.Add(sheet, quest.Num).On(quest).Arriving(row.Levels.Count * BetweenArrivalsInS);
        foreach ((int i, ChartRow.Spot spot) in row.Levels.Index())
            LevelMarker.Add(sheet, firstLevelIndex + i + 1).On(spot).Arriving(i * BetweenArrivalsInS);

        sheet.SceneObject.AddComponent(new LevelsSetController
        {
            FirstLevelIndex = firstLevelIndex, NavigationFeedbackButton = dot, Trails = [.. trails.SceneObject.Children],
        });
    }

    private static void AddOrnaments(RectTransform sheet, ChartRow row)
    {
        sheet.AddImage("Compass", Pictures.Find("Chart/Compass")).Sized(CompassSize, CompassSize).On(row.Compass);

        foreach (ChartRow.Landmark landmark in row.Landmarks)
        {
            Sprite picture = Pictures.Find(landmark.Picture);
            Image image = sheet.AddImage("Landmark", picture).Tinted(Theme.Silhouette)
                .Sized(landmark.Height * picture.Size.X / picture.Size.Y, landmark.Height);
            image.RectTransform.Pivot = Anchor.Bottom;
            image.On(landmark);
        }

        foreach ((int i, ChartRow.Spot spot) in row.Ships.Index())
        {
            sheet.AddImage("Ship", Pictures.Find(Ships[i % Ships.Length])).Tinted(Theme.Shade).Sized(ShipLength, ShipLength).On(spot)
                .Rocking(degrees: 4, roundInS: 4 + i);
        }
    }

    private static void AddSecretLevel(RectTransform sheet, ChartRow.NumberedSpot secret)
    {
        Image spot = sheet.AddPanel($"SecretLevel{secret.Num}").Tinted(Colour.Clear).Sized(HiddenCaptainSize, HiddenCaptainSize).On(secret);
        Image captain = spot.AddImage("Captain", CaptainPortraits.Of(StaticData.Levels[secret.Num - 1].Captain)).Stretch();
        captain.Rocking(degrees: 10, roundInS: 3);
        spot.SceneObject.AddComponent(new SecretLevelButtonController { LevelNum = secret.Num, CaptainImage = captain.SceneObject });
    }

    private static void Rocking(this Image image, float degrees, float roundInS) => image.SceneObject.AddComponent(
        new Ornament(roundInS, time => image.Transform.LocalRotation = new Rotation(degrees * MathF.Sin(time * MathF.Tau), false)));

    /// <summary>Puts an element's pivot on a place of the sheet.</summary>
    private static T On<T>(this T element, ChartRow.Spot spot) where T : SceneComponent
    {
        element.SceneObject.RectTransform!.AnchoredPosition = FromMiddle(spot);
        return element;
    }

    private static Vector2 FromMiddle(ChartRow.Spot spot) => (spot.Place - GameScreen.DesignSize / 2) * new Vector2(1, -1);
}
