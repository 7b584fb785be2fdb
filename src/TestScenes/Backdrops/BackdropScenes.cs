using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine.Interface;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI;

namespace Ironwake.Scenes.Test.Backdrops;

internal sealed class BackdropScenes() : SceneFamily("Backdrops")
{
    private const float ViewHeightInM = 40;

    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Swapper", stage => new BackgroundSwapperTestController { Swapper = TakeOverBackdrop(stage) })
            .Then(god => god.PreviousLevel())
            .Within(1, "stepping back from the start shows the last level", god => god.ShownLevel == StaticData.Levels.Count)
            .Then(god => god.NextLevel())
            .Within(1, "the tutorial follows it", god => god.ShownLevel == 0)
            .Then(god => god.CycleNextSky())
            .After(0.1f, "there is one backdrop", god => god.Swapper.SceneObject.Children.Count == 1),

        Scene("AspectRatio", stage =>
            {
                PlaceCruisers(stage);
                Label text = stage.Scene.AddCanvas("Resolution").AddLabel("", TextStyles.Heading)
                    .Pin(Anchor.BottomLeft, new Vector2(24), new Vector2(600, 80));
                return new AspectRatioTestSimulator { DisplayText = text };
            })
            .Then(god => god.PreviousAspectRatio())
            .After(0.1f, "the window takes the last preset", _ => GameHost.Current.Screen.Size == new Vector2(2400, 1000)),

        Scene("Parallax", stage => new BackgroundParallaxTestHelper
            {
                Backdrop = TakeOverBackdrop(stage).GetOrCreate(SkyMaterials.Dusk)!,
            })
            .Then(god => god.TestZoomOut())
            .Then(god => god.TestPanRight())
            .After(0.1f, "the view is wide and has moved", _ =>
                GameHost.Current.Drawing.MainCamera is { OrthographicSize: 38, Transform.Position.X: 20 }),
    ];

    private static void PlaceCruisers(Stage stage)
    {
        stage.PlaceScenery(Hulls.Trident, x: -20);
        stage.PlaceScenery(Hulls.Raptor, x: 20);
        stage.Look(0, Backdrop.SeaLevel + 0.15f * ViewHeightInM, ViewHeightInM);
    }

    /// <summary>Puts a swapper in the place of the backdrop that every watched scene has.</summary>
    private static BattleBackgroundSwapper TakeOverBackdrop(Stage stage)
    {
        PlaceCruisers(stage);
        stage.Scene.Find<CloudInitialiser>()?.SceneObject.Destroy();
        BattleBackgroundSwapper swapper = stage.Add("Backdrops").AddComponent(Backdrop.CreateSwapper());
        swapper.GetOrCreate(SkyMaterials.Midday);
        return swapper;
    }
}
