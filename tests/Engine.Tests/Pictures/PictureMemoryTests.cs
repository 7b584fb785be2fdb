/*
 * Checks that pictures give up their memory when they are no longer drawn, while those in use
 * stay. A Wall, kept across scene changes, draws whatever _shown holds; Show replaces that list,
 * builds frames and makes sure no batch uses a released texture. Each picture is a single colour,
 * so its last pixel tells whether its region still holds the right one.
 */
using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Interface;
using SkiaSharp;

namespace Ironwake.Engine.Tests.Pictures;

public sealed class PictureMemoryTests : HostFixture
{
    private const int Density = 64;
    private const long Megabyte = 1024 * 1024;

    /// <summary>
    /// Shared with the Wall, so changing this list changes what the next frame draws.
    /// </summary>
    private readonly List<Sprite> _shown = [];

    public PictureMemoryTests() => Host.Scenes.Keep(Host.Scenes.Active.Create("Wall").AddComponent(new Wall(_shown)).SceneObject);

    [Theory]
    [InlineData(15)]
    [InlineData(20)]
    public void PicturesGoWhenNoLongerDrawnAndTheOthersAreNotPaintedAgain(int metres)
    {
        // Counts how often the lasting picture is painted; it is drawn in each frame and must stay
        // at 1.
        int paintings = 0;
        DrawnSprite lasting = new("Lasting", Vector2.One, canvas =>
        {
            paintings++;
            canvas.Clear(SKColors.Red);
        });
        // At 64 pixels a metre, 15 metres make a picture of 960 pixels a side and 20 metres one of
        // 1280.
        Sprite first = Passing(metres);

        // Together 300 MB and more.
        for (int i = 0; i < 80; i++)
            Show(frames: 40, lasting, i == 0 ? first : Passing(metres));
        Assert.InRange(TextureAtlas.Shared.Bytes, 0, 128 * Megabyte);

        Show(frames: 1, lasting, first);
        Assert.Equal(1, paintings);
        Assert.Equal([255, 0, 0, 255], LastPixelOf(lasting));
        Assert.Equal([0, 0, 255, 255], LastPixelOf(first));
    }

    [Theory]
    [InlineData(15)]
    [InlineData(20)]
    public void ANewSceneKeepsOnlyThePicturesThatItShows(int metres)
    {
        Sprite lasting = Passing(1);
        Sprite passing = Passing(metres);
        Show(frames: 1, lasting, passing);
        // Kept so that its release can be checked after the change of scene.
        Texture old = passing.GetRegion(Density).Texture;

        Host.Scenes.Register("Next", _ => { });
        Host.Scenes.LoadNow("Next");
        Show(frames: 1, lasting);

        Assert.True(old.IsReleased);
        Assert.Equal([0, 0, 255, 255], LastPixelOf(lasting));
    }

    private static DrawnSprite Passing(int metres) => new("Passing", new Vector2(metres), canvas => canvas.Clear(SKColors.Blue));

    private static byte[] LastPixelOf(Sprite sprite)
    {
        (Texture texture, _, _, float right, float bottom) = sprite.GetRegion(Density);
        // Right and bottom are fractions of the texture, and end is the byte after the region's
        // last pixel. In a texture of 100 by 50 with both at 0.5, this is (24 * 100 + 50) * 4 =
        // 9800, so bytes 9796 to 9799 are read.
        int end = (((int)(bottom * texture.Height) - 1) * texture.Width + (int)(right * texture.Width)) * 4;
        return texture.Pixels[(end - 4)..end].ToArray();
    }

    private void Show(int frames, params Sprite[] sprites)
    {
        _shown.Clear();
        _shown.AddRange(sprites);
        for (int i = 0; i < frames; i++)
        {
            foreach (DrawBatch batch in Host.Drawing.BuildFrame().Batches)
                Assert.False(batch.Texture.IsReleased);
        }
    }

    private sealed class Wall(List<Sprite> shown) : Graphic
    {
        protected internal override void OnCreated() => SceneObject.AddComponent<Canvas>();

        protected internal override void Draw(DrawList list, Colour tint)
        {
            foreach (Sprite sprite in shown)
                list.AddQuad(sprite.GetRegion(Density), new Rect(0, 0, 1, 1), Matrix3x2.Identity, tint);
        }
    }
}
