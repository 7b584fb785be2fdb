using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Tests;
using Ironwake.Utils;

namespace Ironwake.Tests.Utils;

public sealed class HelperTests : HostFixture
{
    [Theory]
    [InlineData(7, false, 3)]
    [InlineData(7, true, 4)]
    [InlineData(-3, true, -2)]
    [InlineData(0, true, 0)]
    public void HalfRounds(int number, bool roundUp, int half) => Assert.Equal(half, Helper.Half(number, roundUp));

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(1, true, false)]
    [InlineData(-1, true, true)]
    [InlineData(0, false, false)]
    [InlineData(0, true, false)]
    public void ATargetStraightAboveIsNotFaced(float targetX, bool isSourceMirrored, bool isFacing) =>
        Assert.Equal(isFacing, Helper.IsFacingTarget(new Vector2(targetX, 5), Vector2.Zero, isSourceMirrored));

    [Theory]
    [InlineData("a/b/c.txt", "c.txt")]
    [InlineData("a/b/", "a/b/")]
    [InlineData("abc", "abc")]
    public void AFileNameFollowsTheLastDelimiter(string path, string name) => Assert.Equal(name, path.GetFileName('/'));

    [Fact]
    public void AHashLeavesOutWhatIsMissing() => Assert.Equal(53958, this.GetHashCode(2, null, 3));

    [Fact]
    public void AHiddenThingIsFoundFromAboveAndFromBelow()
    {
        SceneObject cruiser = Host.Scenes.Active.Create("Cruiser");
        SceneObject bridge = cruiser.AddChild("Mast").AddChild("Bridge");
        SoundSource horn = bridge.AddComponent<SoundSource>();
        cruiser.IsActive = false;

        Assert.Same(horn, cruiser.Transform.FindNamedComponent<SoundSource>("Mast/Bridge"));
        Assert.Same(horn, bridge.AddChild("Lamp").GetComponentInInactiveParent<SoundSource>());
        Assert.Throws<InvalidOperationException>(cruiser.GetComponentInInactiveParent<SoundSource>);
    }

    [Fact]
    public void WhatIsMirroredTwiceFacesAsBefore()
    {
        Rotation raised = new(30, IsMirrored: false);
        Assert.Equal(-raised.Right.X, Helper.MirrorAcrossYAxis(raised).Right.X, 0.001f);
        Assert.Equal(raised, Helper.MirrorAcrossYAxis(Helper.MirrorAcrossYAxis(raised)));
    }

    [Fact]
    public void ChanceStaysWithinItsBounds()
    {
        RandomGenerator.Seed(7);
        int[] counts = new int[4];
        for (int i = 0; i < 4000; i++)
        {
            counts[RandomGenerator.Range(0, 3)]++;
            Assert.InRange(RandomGenerator.Randomise(-10, 0.5f, ChangeDirection.Up), -10, -5);
        }

        Assert.All(counts, count => Assert.InRange(count, 900, 1100));
        Assert.Equal([1, 2, 3, 4], new[] { 1, 2, 3, 4 }.InRandomOrder().Order());
    }
}
