using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Content.Tests;

public sealed class BackdropTests : IDisposable
{
    private const int Width = 160;
    private const int Height = 90;

    private static readonly Colour Green = new(0, 1, 0);

    private readonly GameHost _host = new();

    public BackdropTests()
    {
        GameContent.Load(_host);
        _host.Screen.Resize(new Vector2(Width, Height));
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EveryBattleHasItsSkyAndItsHorizon()
    {
        BattleBackgroundSwapper swapper = _host.Scenes.Active.Create("Battle").AddComponent(Backdrop.CreateSwapper());
        IEnumerable<string> skies = [.. StaticData.Levels.Select(level => level.SkyMaterialName), .. SkyMaterials.All];
        IEnumerable<BackgroundImageStats> horizons =
        [
            .. StaticData.LevelBackgrounds, .. StaticData.SideQuestBackgrounds,
            .. StaticData.PvPLevels.Values.Select(level => level.Background),
        ];

        Assert.All(skies, sky => Assert.NotNull(swapper.GetOrCreate(sky)));
        Assert.All(horizons, horizon => Assert.True(
            horizon.SpriteName is null
            || _host.Assets.Contains(SpriteContent.AddressOf($"Skies/Backgrounds/{horizon.SpriteName}"))));
    }

    [Theory]
    [InlineData(3, -45)]
    [InlineData(3, 45)]
    [InlineData(31, 0)]
    [InlineData(70, 0)]
    public void TheBackdropFillsTheWholeView(float size, float x)
    {
        _host.TakeMainThread();
        SceneObject eye = _host.Scenes.Active.Create("Camera");
        Camera camera = eye.AddComponent(new Camera { OrthographicSize = size });
        eye.Transform.Position2D = new Vector2(x, 0.3f * size - 1.5f);
        _host.Drawing.Background = Green;
        SceneObject root = Backdrop.Build(Skies.Midnight);
        _host.Scenes.Active.Add(root);
        Task loading = root.GetRequiredComponent<CloudInitialiser>().InitialiseAsync(
            new BackgroundImageStats("Paris", 0, Colour.White), new CameraIW(camera), new Range<float>(3, 31));
        _host.Advance();
        _host.Advance();

        SoftwareCanvas canvas = new(Width, Height);
        canvas.Play(_host.Drawing.BuildFrame());

        Assert.True(loading.IsCompletedSuccessfully);
        for (int i = 0; i < Width * Height; i++)
        {
            Colour pixel = canvas.GetPixel(i % Width, i / Width);
            Assert.InRange(pixel.G - pixel.R, -1, 0.5f);
        }
    }
}
