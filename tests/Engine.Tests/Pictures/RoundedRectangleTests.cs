/*
 * Plays a rounded rectangle on a software canvas and checks single pixels inside, outside and at
 * the corners.
 */
using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine.Tests.Pictures;

public sealed class RoundedRectangleTests
{
    /// <summary>
    /// A radius of 1000 is far more than the rectangle of 40 by 20 can hold, yet the middle must
    /// stay filled.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(8, 0)]
    [InlineData(1000, 0)]
    public void OnlyItsCornersAreMissing(float radius, float corner)
    {
        DrawList list = new();
        list.Begin(new Vector2(60, 40));
        // Half transparent, so a pixel covered twice would show as 0.75 and not as 0.5.
        RoundedRectangle.Draw(list, new Rect(10, 10, 40, 20), radius, Matrix3x2.Identity, Colour.White.WithAlpha(0.5f));
        SoftwareCanvas canvas = new(60, 40);
        canvas.Play(list);

        Assert.Equal(corner * 0.5f, canvas.GetPixel(10, 10).R, 0.02);
        Assert.Equal(corner * 0.5f, canvas.GetPixel(49, 29).R, 0.02);
        Assert.Equal(0, canvas.GetPixel(9, 20).R);
        // Along the whole middle nothing is covered twice or not at all.
        for (int x = 20; x < 40; x++)
        {
            for (int y = 10; y < 30; y++)
                Assert.Equal(0.5f, canvas.GetPixel(x, y).R, 0.02);
        }
    }
}
