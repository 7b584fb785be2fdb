using System.Numerics;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Tests;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.Tests.UI.Sound;

public sealed class SoundPlayerTests : HostFixture
{
    private readonly SoundSource _source;
    private readonly SettingsManager _settings = new(new SettingsModel(), () => { });

    public SoundPlayerTests()
    {
        TakeMainThread();
        foreach (string name in (string[])["low", "high", "whistle"])
            Host.Assets.Register($"Assets/Resources_moved/Sounds/Events/{name}", () => new SoundClip(name, new float[48_000]));
        _source = Host.Scenes.Active.Create("Radio").AddComponent<SoundSource>();
    }

    [Theory]
    [InlineData(SoundPriority.Normal, SoundPriority.High, "high")]
    [InlineData(SoundPriority.Normal, SoundPriority.Normal, "low")]
    [InlineData(SoundPriority.High, SoundPriority.VeryLow, "low")]
    public void OnlyAMoreUrgentAnnouncementCutsIn(SoundPriority first, SoundPriority second, string heard)
    {
        PrioritisedSoundPlayer announcer = new(new SingleSoundPlayer(new AudioSourceIW(_source)));
        announcer.PlaySound(Announcement("low", first));
        Advance(3);
        announcer.PlaySound(Announcement("high", second));
        Advance(3);
        Assert.Equal(heard, _source.Clip?.Name);

        // Once it is quiet again, anything may be said.
        Advance(120);
        announcer.PlaySound(Announcement("whistle", SoundPriority.VeryLow));
        Advance(3);
        Assert.Equal("whistle", _source.Clip?.Name);
    }

    /// <summary>A button asks for its click first and then says what it does. The click still has to be loaded.</summary>
    [Fact]
    public void TheSoundThatWasAskedForLastIsHeard()
    {
        TakeMainThread();
        SingleSoundPlayer player = new(new AudioSourceIW(_source));
        player.PlaySoundAsync(new SoundKey(SoundType.Events, "low")).Forget("A click");
        player.PlaySound(new AudioClipWrapper(new SoundClip("order", new float[48_000])));
        Advance(3);
        Assert.Equal("order", _source.Clip?.Name);
    }

    [Fact]
    public void DronesWhistleIfThePlayerPrefersIt()
    {
        PrioritisedSoundKey ready = PrioritisedSoundKeys.Completed.CompletedSoundToKey(CompletedSound.StealthGenerator)!;
        Assert.Equal("stealth-field", ready.Key.Name);

        PrioritisedSoundKeys.SetSoundKeys(usingDroneWhistles: true);
        Assert.Equal("BuildingReadyAlt", ready.Key.Name);
        PrioritisedSoundKeys.SetSoundKeys(usingDroneWhistles: false);
        Assert.Equal("stealth-field", ready.Key.Name);
    }

    [Fact]
    public void ASourceFollowsTheVolumeOfItsChannelUntilItIsDisposed()
    {
        (_settings.MasterVolume, _settings.AlertVolume, _settings.MusicVolume) = (0.5f, 0.8f, 1);
        EffectVolumeAudioSource alerts = new(new AudioSourceIW(_source), _settings, VolumeChannel.Alerts);
        MusicVolumeAudioSource music = new(new SilentAudioSource(), _settings);
        Assert.Equal((0.4f, 0.5f), (alerts.Volume, music.Volume));

        _settings.SetVolumePreview(new VolumeSettingsSnapshot(1, 0, 0, 0.25f, 0, 0));
        Assert.Equal((0.25f, 0.5f), (alerts.Volume, music.Volume));
        _settings.ClearVolumePreview();
        Assert.Equal(0.4f, alerts.Volume);

        alerts.DisposeManagedState();
        _settings.AlertVolume = 0;
        _settings.Save();
        Assert.Equal(0.4f, alerts.Volume);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APauseHoldsTheBattleButNotTheClicksNorWhatAnswersThePlayer(bool isByMenu)
    {
        PauseGameManager pause = new(TimeIW.Instance);
        _ = new PausableAudioListener(new AudioListenerIW(), pause);
        SoundClip clip = new("bell", new float[4800]);
        SoundSource button = Host.Scenes.Active.Create("Button").AddComponent<SoundSource>();
        EffectVolumeAudioSource clicks = EffectVolumeAudioSource.ForInterface(button, _settings);

        (_source.Clip, button.Clip) = (clip, clip);
        _source.Play();
        clicks.Play(isSpatial: false, loop: false);
        TimeIW.Instance.TimeScale = 2;
        if (isByMenu)
            TimeIW.Instance.TimeScale = 0;
        else
            pause.PauseGame();
        pause.NoticePause();
        SoundSource order = Host.Scenes.Active.Create("Order").AddComponent<SoundSource>();
        order.Clip = clip;
        order.Play();
        Advance(60);
        Assert.Equal((true, false, false), (_source.IsPlaying, clicks.IsPlaying, order.IsPlaying));

        if (isByMenu)
            TimeIW.Instance.TimeScale = 2;
        else
            pause.ResumeGame();
        pause.NoticePause();
        Advance(60);
        Assert.Equal((false, 2f), (_source.IsPlaying, TimeIW.Instance.TimeScale));
    }

    /// <summary>A click starts the battle that takes the menus' place, or closes the loadout before its sound is loaded.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClickIsHeardThoughItTakesItsButtonAway(bool isHiddenFirst)
    {
        Host.Sound.Mixer.IsHeard = true;
        SoundSource button = Host.Scenes.Active.Create("Button").AddComponent<SoundSource>();
        EffectVolumeAudioSource clicks = EffectVolumeAudioSource.ForInterface(button, _settings);
        clicks.AudioClip = new AudioClipWrapper(new SoundClip("click", [.. Enumerable.Repeat(0.5f, 4800)]));
        button.SceneObject.IsActive = !isHiddenFirst;
        clicks.Play(isSpatial: false, loop: false);
        button.SceneObject.Destroy();

        float[] heard = new float[2000];
        Advance(2);
        Host.Sound.Mixer.Read(heard);
        Assert.True(heard[^1] > 0);
        Advance(60);
        Assert.Equal(0, Host.Sound.SourceCount);
    }

    [Fact]
    public void ABurstIsOneSoundThatEndsSoonAfterTheLastShot()
    {
        IProjectileSpawnerSoundPlayer gun = null!;
        LoadAsync().Forget("The sound of a gun");
        Advance(3);

        FireBurst();
        Advance(9);
        Assert.True(_source.IsPlaying);
        Advance(9);
        Assert.False(_source.IsPlaying);

        // The end of one burst doesn't silence the next.
        FireBurst();
        Advance(9);
        gun.OnProjectileFired();
        Advance(9);
        Assert.True(_source.IsPlaying);

        async Task LoadAsync() => gun = await new SoundPlayerFactory(_source.SceneObject.AddComponent<TimeScaleDeferrer>())
            .CreateLongSoundPlayerAsync(new SoundKey(SoundType.Events, "low"), new AudioSourceIW(_source), burstSize: 3, burstEndDelayInS: 0.25f);

        void FireBurst()
        {
            for (int shot = 0; shot < 3; shot++)
            {
                Advance(3);
                gun.OnProjectileFired();
            }
        }
    }

    [Fact]
    public void ASoundOfAMomentLeavesNothingBehind()
    {
        FactoryProvider.SettingsManager = _settings;
        Host.Sound.Mixer.IsHeard = true;
        TimeIW.Instance.TimeScale = 2;
        SoundPlayer.PlaySound(new SoundClip("bang", new float[SoundMixer.SampleRate]), Vector2.Zero);
        SoundSource bang = Host.Scenes.FindAll<SoundSource>().Single(source => source != _source);
        _settings.EffectVolume /= 2;
        float volume = bang.Volume / 2;
        Advance(50);
        Assert.Equal(volume, bang.Volume);
        Assert.True(bang.IsPlaying, "Double speed has cut it short.");
        Advance(20);

        // It would follow the settings if they still knew of it.
        _settings.EffectVolume = 0;
        _settings.Save();
        Assert.Equal((false, volume), (bang.Exists(), bang.Volume));
    }

    private static PrioritisedSoundKey Announcement(string name, SoundPriority priority) =>
        new(new SoundKey(SoundType.Events, name), priority);
}
