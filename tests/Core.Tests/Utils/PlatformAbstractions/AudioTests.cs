using System.Numerics;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Tests;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;
using NSubstitute;

namespace Ironwake.Tests.Utils.PlatformAbstractions;

public sealed class AudioTests : HostFixture
{
    private readonly SoundSource _source;
    private readonly AudioSourceIW _audioSource;

    public AudioTests()
    {
        _source = Host.Scenes.Active.Create("Horn").AddComponent<SoundSource>();
        _audioSource = new AudioSourceIW(_source);
    }

    [Fact]
    public void ASourcePlaysItsClipWhereItIs()
    {
        _source.Transform.Position = new Vector3(0, 0, -10);
        _audioSource.Position = new Vector2(3, 4);
        _audioSource.AudioClip = LoadClip();
        _audioSource.Play(isSpatial: true, loop: false);

        Assert.True(_audioSource.IsPlaying);
        Assert.Equal(new Vector3(3, 4, -10), _source.Transform.Position);
        Assert.Equal((1f, false), (_source.SpatialBlend, _source.IsLooping));

        _audioSource.AudioClip = null;
        Assert.Null(_source.Clip);
    }

    [Fact]
    public void ADestroyedSourceStillFreesItsClip()
    {
        _source.SceneObject.Destroy();
        AudioClipWrapper clip = LoadClip();
        _audioSource.AudioClip = clip;
        _audioSource.Play(isSpatial: false, loop: true);
        Assert.False(_audioSource.IsPlaying);

        _audioSource.FreeAudioClip();
        Assert.False(clip.Handle!.IsValid);
        _audioSource.FreeAudioClip();
    }

    [Fact]
    public void AFadeReachesItsVolumeAndCanBeStopped()
    {
        ITime time = Substitute.For<ITime>();
        time.DeltaTime.Returns(0.25f);
        AudioVolumeFade fade = new(_source.SceneObject.AddComponent<CoroutineStarter>(), time);
        List<float> volumes = [];

        fade.FadeToVolume(_audioSource, 0, 1);
        for (int i = 0; i < 5; i++)
        {
            volumes.Add(_audioSource.Volume);
            Host.Advance();
        }

        Assert.Equal([0.75f, 0.5f, 0.25f, 0, 0], volumes);

        // A fade that starts right after a stop must not bring the stopped one back to life.
        fade.FadeToVolume(_audioSource, 1, 1);
        fade.Stop();
        fade.FadeToVolume(_audioSource, 0, 0);
        Advance(3);
        Assert.Equal(0.25f, _audioSource.Volume);
    }

    private AudioClipWrapper LoadClip()
    {
        Host.Assets.Register("Horn", () => new SoundClip("Horn", new float[4800]));
        AssetHandle<SoundClip> handle = Host.Assets.LoadAsync<SoundClip>("Horn");
        Host.Advance();
        return new AudioClipWrapper(handle.Result!, handle);
    }
}
