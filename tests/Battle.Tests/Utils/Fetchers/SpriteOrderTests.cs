using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Tests.Utils.Fetchers;

public sealed class SpriteOrderTests
{
    [Theory]
    [InlineData(new int[] { }, new[] { 0, 1, 2 })]
    [InlineData(new[] { 2, 0, 1 }, new[] { 2, 0, 1 })]
    [InlineData(new[] { 2, 0 }, new[] { 0, 1, 2 })]
    [InlineData(new[] { 0, 0, 1 }, new[] { 0, 1, 2 })]
    [InlineData(new[] { 2, 1, 3 }, new[] { 0, 1, 2 })]
    public void OnlyAnOrderOfAllFramesCounts(int[] order, int[] expected)
    {
        Sprite[] frames = [.. Enumerable.Range(0, 3).Select(_ => new SoftSprite(SoftShape.Glow, Vector2.One))];

        Assert.Equal(expected.Select(place => frames[place]), SpriteProvider.ApplySpriteOrderOverride(frames, order, "Bomber"));
    }
}
