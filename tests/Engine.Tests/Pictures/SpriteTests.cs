/*
 * Checks how SVG sprites get their size, what they show when the source is broken or missing, and
 * how their pictures share textures. Painting is seen through GetRegion, which takes a density in
 * pixels per metre, and failures through the logged Errors.
 */
using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine.Tests.Pictures;

public sealed class SpriteTests : HostFixture
{
    [Theory]
    [InlineData("viewBox='-10 -20 300 150'", 3, 1.5)]
    [InlineData("viewBox='0,0,50,100' width='900' height='900'", 0.5, 1)]
    [InlineData("width='200px' height='100'", 2, 1)]
    public void TheSizeComesFromTheViewBox(string attributes, float width, float height)
    {
        // 100 units of the drawing make one metre, so 300 by 150 become 3 by 1.5. The view box
        // goes before width and height, which count only without it. The pivot (0.5, 0) centres
        // the area sideways and starts it at y = 0.
        SvgSprite sprite = new("Boat", Svg(attributes), new Vector2(0.5f, 0));

        Assert.Equal(new Vector2(width, height), sprite.Size);
        Assert.Equal(new Rect(-width / 2, 0, width, height), sprite.Area);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("<svg broken")]
    [InlineData("<html/>")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg'/>")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'><path d='M0,0'></svg>")]
    public void ABrokenPictureIsOneLogLineAndAPlaceholder(string svg)
    {
        SvgSprite sprite = new("Wreck", svg);
        AssertShowsSomething(sprite.GetRegion(32));
        // Asking at a second density must not log the same failure again.
        AssertShowsSomething(sprite.GetRegion(64));

        Assert.Single(Errors);
    }

    [Fact]
    public void AMissingFileIsOneLogLineAndAPlaceholder()
    {
        AssertShowsSomething(SvgSprite.FromFile("no-such-picture.svg").GetRegion(32));
        Assert.Single(Errors);
    }

    [Fact]
    public void SmallPicturesShareATextureAndLargeOnesDoNot()
    {
        SvgSprite boat = new("Boat", Svg("viewBox='0 0 300 100'"));
        SvgSprite plane = new("Plane", Svg("viewBox='0 0 200 100'"));

        TextureRegion boatRegion = boat.GetRegion(64);
        Assert.Same(boatRegion.Texture, plane.GetRegion(64).Texture);
        // 3 metres at 64 pixels each make 192.
        Assert.Equal(192, (boatRegion.Right - boatRegion.Left) * boatRegion.Texture.Width, 0.01);

        // 26 metres at a density of 100 need 2600 pixels in width, which is too large to share.
        SvgSprite hull = new("Hull", Svg("viewBox='0 0 2600 800'"));
        Assert.NotSame(boatRegion.Texture, hull.GetRegion(100).Texture);
    }

    [Fact]
    public void ANewDensityIsPaintedWhileAnOlderOneServes()
    {
        SvgSprite sprite = new("Boat", Svg("viewBox='0 0 300 100'"));
        TextureRegion coarse = sprite.GetRegion(16);

        // The first call at the new density returns the old region at once, and polling then waits
        // for the new one to replace it.
        Assert.Equal(coarse, sprite.GetRegion(64));
        Assert.True(SpinWait.SpinUntil(() => sprite.GetRegion(64) != coarse, TimeSpan.FromSeconds(10)));
    }

    private static string Svg(string attributes) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' {attributes}><rect width='9999' height='9999' fill='#fff'/></svg>";

    private static void AssertShowsSomething(TextureRegion region)
    {
        Texture texture = region.Texture;
        int left = (int)(region.Left * texture.Width);
        int top = (int)(region.Top * texture.Height);
        // The fourth byte of a pixel is its alpha, so anything but 0 in the region's first pixel
        // means that something is visible there.
        Assert.NotEqual(0, texture.Pixels[(top * texture.Width + left) * 4 + 3]);
    }
}
