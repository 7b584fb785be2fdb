using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Content.Tests;

public sealed class BackdropTests : ContentFixture
{
    private const int Width = 160;
    private const int Height = 90;
    private const float GapWidth = 1000;

    private static readonly Colour Green = new(0, 1, 0);

    public BackdropTests() => Host.Screen.Resize(new Vector2(Width, Height));

    [Fact]
    public void EveryBattleHasItsSkyAndItsHorizon()
    {
        BattleBackgroundSwapper swapper = Host.Scenes.Active.Create("Battle").AddComponent(Backdrop.CreateSwapper());
        IEnumerable<string> skies = [.. StaticData.Levels.Select(level => level.SkyMaterialName), .. SkyMaterials.All];
        IEnumerable<BackgroundImageStats> horizons =
        [
            .. StaticData.LevelBackgrounds, .. StaticData.SideQuestBackgrounds,
            .. StaticData.PvPLevels.Values.Select(level => level.Background),
        ];

        Assert.All(skies, sky => Assert.NotNull(swapper.GetOrCreate(sky)));
        Assert.All(horizons, horizon => Assert.True(
            horizon.SpriteName is null
            || Host.Assets.Contains(SpriteContent.AddressOf($"Skies/Backgrounds/{horizon.SpriteName}"))));
    }

    [Fact]
    public void EverySkyIsFetchedByItsName()
    {
        Host.TakeMainThread();
        Task<Template[]> fetching = Task.WhenAll(SkyMaterials.All.Select(MaterialFetcher.GetMaterialAsync));

        RunUntil(() => fetching.IsCompleted, seconds: 60);

        Assert.True(fetching.IsCompletedSuccessfully, fetching.Exception?.Message);
    }

    [Theory]
    [InlineData(3, -45)]
    [InlineData(3, 45)]
    [InlineData(31, 0)]
    [InlineData(70, 0)]
    public void TheBackdropFillsTheWholeView(float size, float x)
    {
        Host.TakeMainThread();
        SceneObject eye = Host.Scenes.Active.Create("Camera");
        Camera camera = eye.AddComponent(new Camera { OrthographicSize = size });
        eye.Transform.Position2D = new Vector2(x, 0.3f * size - 1.5f);
        Host.Scenes.Active.Create("Gap").AddComponent(
            new SpriteRenderer(new SoftSprite(SoftShape.Solid, GapWidth)) { Tint = Green, SortingLayer = int.MinValue });
        SceneObject root = Backdrop.Build(Skies.Midnight);
        Host.Scenes.Active.Add(root);
        Task loading = root.GetRequiredComponent<CloudInitialiser>().InitialiseAsync(
            new BackgroundImageStats("Paris", 0, Colour.White), new CameraIW(camera), new Range<float>(3, 31));
        Host.Advance();
        Host.Advance();

        SoftwareCanvas canvas = new(Width, Height);
        canvas.Play(Host.Drawing.BuildFrame());

        Assert.True(loading.IsCompletedSuccessfully);
        for (int i = 0; i < Width * Height; i++)
        {
            Colour pixel = canvas.GetPixel(i % Width, i / Width);
            Assert.InRange(pixel.G - pixel.R, -1, 0.5f);
        }
    }
}
