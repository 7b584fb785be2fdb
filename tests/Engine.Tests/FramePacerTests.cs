namespace Ironwake.Engine.Tests;

public sealed class FramePacerTests
{
    [Theory]
    [InlineData(60, 0.0008)]
    [InlineData(144, 0)]
    [InlineData(25, 0.001)]
    public void WhateverTheScreenDoesThereAre60FramesASecond(int picturesPerSecond, double jitter)
    {
        FramePacer pacer = new();
        int frames = 0;
        int worst = 0;
        for (int i = 0; i < 10 * picturesPerSecond; i++)
        {
            int taken = pacer.Take(1.0 / picturesPerSecond + (i % 2 == 0 ? jitter : -jitter), out double lost);
            Assert.Equal(0, lost);
            frames += taken;
            worst = Math.Max(worst, taken);
        }

        Assert.InRange(frames, 599, 601);
        Assert.Equal((int)Math.Ceiling(60.0 / picturesPerSecond), worst);
    }

    [Fact]
    public void AfterALongSleepTheRestIsLost()
    {
        FramePacer pacer = new();
        int frames = pacer.Take(100, out double lost);
        Assert.Equal(FramePacer.MostFramesAtOnce, frames);
        Assert.Equal(100, lost + frames * Clock.FrameLength, 5);
        Assert.Equal(0, pacer.Take(0.001, out lost));
        Assert.Equal(0, lost);
    }
}
