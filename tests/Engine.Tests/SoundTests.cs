using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Sound;

namespace Ironwake.Engine.Tests;

public sealed class SoundTests : HostFixture
{
    private const int Frame = SoundMixer.SampleRate / 60;

    public SoundTests() => Host.Sound.Mixer.IsHeard = true;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WithoutADeviceAClipEndsInTheFrameThatItsLengthSays(bool wasThereOne)
    {
        Host.Sound.Mixer.IsHeard = wasThereOne;
        SoundSource source = CreateSource(Ramp(60 * Frame));
        Host.Advance();
        source.Play();
        Advance(59);
        Assert.True(source.IsPlaying);
        Host.Advance();
        Assert.False(source.IsPlaying);
        Host.Advance();
        Assert.Equal(0, Host.Sound.SourceCount);
    }

    [Fact]
    public void TwoSourcesThatStartInOneFrameStayInStepThroughPausesAndVolumeChanges()
    {
        // One is the other upside down: in step they cancel out.
        SoundSource one = CreateSource(Ramp(5000));
        SoundSource other = CreateSource(Ramp(5000, -1));
        one.IsLooping = other.IsLooping = true;
        other.Volume = 0;
        one.Play();
        other.Play();
        Read(1000);

        Host.Sound.IsPaused = true;
        Read(3000);
        Assert.All(Read(100), sample => Assert.Equal(0, sample));

        Host.Sound.IsPaused = false;
        other.Volume = 1;
        Read(3000);
        Assert.All(Read(12000), sample => Assert.Equal(0, sample, 0.0001f));
        other.Stop();
        Read(3000);
        Assert.Contains(Read(5000), sample => sample > 0.4f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APauseKeepsThePlaceAndInterfaceSoundsGoOn(bool isHeard)
    {
        Host.Sound.Mixer.IsHeard = isHeard;
        SoundSource shot = CreateSource(Ramp(10 * Frame));
        SoundSource click = CreateSource(Ramp(10 * Frame));
        click.IgnoresPause = true;
        shot.Play();
        click.Play();
        Advance(5);
        Host.Sound.IsPaused = true;
        Advance(20);
        Assert.True(shot.IsPlaying);
        Assert.False(click.IsPlaying);

        Host.Sound.IsPaused = false;
        Advance(3);
        Assert.True(shot.IsPlaying);
        Advance(3);
        Assert.False(shot.IsPlaying);
    }

    [Theory]
    [InlineData(-30, 1.5f, 100)]
    [InlineData(30, 0, 0.67f)]
    public void APlaceIsHeardFromItsSideOfTheListener(float x, float leastLeftToRight, float mostLeftToRight)
    {
        Host.Scenes.Active.Create("Ear").AddComponent<Camera>().Transform.Position2D = new Vector2(100, 0);
        SoundSource source = CreateSource(Ramp(4000));
        source.SpatialBlend = 1;
        source.Transform.Position2D = new Vector2(100 + x, 0);
        source.Play();
        float[] heard = Read(1000);
        Assert.InRange(heard[^2] / heard[^1], leastLeftToRight, mostLeftToRight);
    }

    [Fact]
    public void WhatCannotSoundIsSilence()
    {
        SoundSource source = CreateSource(null);
        source.Play();
        Assert.False(source.IsPlaying);

        source.Clip = new SoundClip("empty", []);
        source.IsLooping = true;
        source.Play();
        Read(1000);

        source.Clip = Ramp(90000);
        source.Play();
        source.SceneObject.IsActive = false;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);

        source.SceneObject.IsActive = true;
        source.Play();
        source.SceneObject.Destroy();
        Advance(2);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, Host.Sound.SourceCount);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASoundThatIsStillBeingMadeKeepsTimeAndComesInLater()
    {
        Host.Sound.Mixer.IsHeard = false;
        using ManualResetEventSlim isMade = new();
        SoundClip late = new("late", 60 * Frame, channels: 1, () =>
        {
            isMade.Wait();
            return [.. Enumerable.Repeat((short)(0.2f * short.MaxValue), 60 * Frame)];
        });
        SoundSource source = CreateSource(late);
        source.Play();
        Advance(2);
        Assert.True(late.Samples.IsEmpty, "Nobody listens, so nothing should be made.");

        Host.Sound.Mixer.IsHeard = true;
        source.Play();
        Assert.All(Read(10 * Frame), sample => Assert.Equal(0, sample));
        isMade.Set();
        Assert.True(SpinWait.SpinUntil(() => !late.Samples.IsEmpty, TimeSpan.FromSeconds(10)));
        Assert.Equal(0.2f * SoundMixer.Gain, Read(20 * Frame)[^1], 0.01f);
        Read(40 * Frame);
        Host.Sound.Advance();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void ManyGunsAtOnceNeitherClipNorAllocate()
    {
        for (int i = 0; i < 40; i++)
            CreateSource(Ramp(20000)).Play();

        float[] block = new float[1024];
        Host.Sound.Advance();
        Host.Sound.Mixer.Read(block);
        long garbage = Garbage.Of(() =>
        {
            for (int i = 0; i < 10; i++)
            {
                Host.Sound.Advance();
                Host.Sound.Mixer.Read(block);
                Assert.True(block.Max() < 1);
            }
        });

        // The assertion's own enumerator is all that may show up.
        Assert.InRange(garbage, 0, 1300);
        Assert.True(block.Max() > 0.5f);
    }

    [Fact]
    public void OfAFleetThatExplodesInOneFrameThreeAreHeardOneAfterTheOther()
    {
        SoundClip clip = new("boom", [.. Enumerable.Repeat(0.1f, SoundMixer.SampleRate)]);
        SoundSource[] fleet = [.. Enumerable.Range(0, 25).Select(_ => CreateSource(clip))];
        Array.ForEach(fleet, ship => ship.Play());
        float[] heard = Read(SoundMixer.SampleRate / 5);
        Assert.Equal([0.1f, 0.2f, 0.3f], new[] { 0.05f, 0.1f, 0.19f }.Select(time => MathF.Round(heard[(int)(time * SoundMixer.SampleRate) * 2] / SoundMixer.Gain, 2)));
        Assert.Equal(3, fleet.Count(ship => ship.IsPlaying));

        // A moment later there is room again.
        Advance(4);
        fleet[^1].Play();
        Advance(1);
        Assert.True(fleet[^1].IsPlaying);
    }

    /// <summary>A pool shows and hides what it makes in advance; an explosion's smoke is gone before its sound.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(5, true)]
    public void AnExplosionRingsOutOnceItWasHeard(int framesShown, bool isHeard)
    {
        SoundSource explosion = CreateSource(Ramp(SoundMixer.SampleRate));
        explosion.RingsOut = true;
        explosion.Play();
        Advance(framesShown);
        explosion.SceneObject.IsActive = false;
        Assert.Equal(isHeard, Read(10 * Frame)[^1] > 0.1f);

        explosion.SceneObject.Destroy();
        Advance(2);
        Assert.Equal(0, Host.Sound.SourceCount);
    }

    /// <summary>A loop begins with its own end still ringing, and the next piece of music begins while the last one sounds.</summary>
    [Fact]
    public void NeitherTheStartOfALoopNorAnotherClipInItsPlaceClicks()
    {
        SoundSource music = CreateSource(new SoundClip("loud", [.. Enumerable.Repeat(0.2f, 5000)]));
        music.IsLooping = true;
        Read(1);
        music.Play();
        float[] loud = Read(2000);
        Assert.Equal(0.2f * SoundMixer.Gain, loud[^1], 0.001f);

        music.Clip = new SoundClip("soft", new float[5000]);
        music.IsLooping = false;
        music.Stop();
        music.Play();
        float[] heard = [0, 0, .. loud, .. Read(2000)];
        Assert.Equal(0, heard[^1]);
        Assert.All(heard.Zip(heard.Skip(2)), step => Assert.Equal(step.First, step.Second, 0.01f));
    }

    [Fact]
    public void AQuickGunNeverSoundsTheSameTwiceInARow()
    {
        SoundSource gun = CreateSource(Ramp(SoundMixer.SampleRate));
        gun.IsVaried = true;
        HashSet<float> shots = [];
        for (int i = 0; i < 10; i++)
        {
            Advance(4);
            gun.Play();
            float shot = Read(5 * Frame)[^1];
            shots.Add(shot);
            Assert.InRange(shot / SoundMixer.Gain, 0.1f * 0.79f, 0.125f);
        }

        Assert.Equal(10, shots.Count);
    }

    /// <summary>A limiter that hears a peak only when it plays bends it out of shape.</summary>
    [Fact]
    public void TheVolumeIsDownWhenThePeakComes()
    {
        SoundClip loud = new("loud", [.. Enumerable.Range(0, 20000).Select(i => i < 10000 ? 0 : 0.9f)]);
        CreateSource(loud).Play();
        Assert.InRange(Read(20000).Max(), 0.79f, 0.82f);
    }

    private static SoundClip Ramp(int length, float top = 1)
    {
        float[] samples = new float[length];
        for (int i = 0; i < length; i++)
            samples[i] = top * (0.1f + 0.25f * i / length);
        return new SoundClip("ramp", samples);
    }

    private SoundSource CreateSource(SoundClip? clip)
    {
        SoundSource source = Host.Scenes.Active.Create("Source").AddComponent<SoundSource>();
        source.Clip = clip;
        return source;
    }

    /// <summary>Plays a device that asks for so many samples a side.</summary>
    private float[] Read(int frames)
    {
        Host.Sound.Advance();
        float[] stereo = new float[frames * 2];
        Host.Sound.Mixer.Read(stereo);
        return stereo;
    }
}
