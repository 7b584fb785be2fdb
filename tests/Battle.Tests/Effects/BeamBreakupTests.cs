/*
 * Tests how many sparks a beam leaves when it breaks up, by style and length.
 */
using System.Numerics;
using Ironwake.Effects;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Tests;

namespace Ironwake.Tests.Effects;

public sealed class BeamBreakupTests : HostFixture
{
    [Theory]
    [InlineData(BeamBreakupStyle.Laser, 0.19f, 0)]
    [InlineData(BeamBreakupStyle.Laser, 5, 11)]
    [InlineData(BeamBreakupStyle.Electric, 30, 56)]
    public void ABeamWithABendLeavesSparksAllAlong(BeamBreakupStyle style, float lengthInM, int numOfSparks)
    {
        // A length of 5 gives 3 m across and 2 m up. The bend is set twice, which adds a stretch
        // of no length that must not disturb the count.
        Vector2 bend = new(0.6f * lengthInM, 0);
        LineRenderer beam = Host.Scenes.Active.Create("Beam").AddComponent<LineRenderer>();
        beam.SetPoints(Vector2.Zero, bend, bend, bend + new Vector2(0, 0.4f * lengthInM));

        BeamLineBreakup.Burst(style, beam);

        // A beam too short for sparks may leave no particle system at all, which counts as zero.
        Assert.Equal(numOfSparks, Host.Scenes.Active.Find<ParticleSystem>()?.ParticleCount ?? 0);
    }
}
