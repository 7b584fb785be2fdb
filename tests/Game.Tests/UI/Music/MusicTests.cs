using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Tests;
using Ironwake.UI.Music;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;
using NSubstitute;

namespace Ironwake.Tests.UI.Music;

public sealed class MusicTests : HostFixture
{
    private readonly SoundSource _first;
    private readonly SoundSource _second;

    public MusicTests()
    {
        TakeMainThread();
        foreach (string name in (string[])["main-theme", "victory", "waves-base", "waves-danger"])
            Host.Assets.Register($"Assets/Resources_moved/Sounds/Music/{name}", () => new SoundClip(name, new float[480_000]));
        _first = Host.Scenes.Active.Create("First").AddComponent<SoundSource>();
        _second = Host.Scenes.Active.Create("Second").AddComponent<SoundSource>();
    }

    [Fact]
    public void OnlyTheLatestWishForMusicIsHeard()
    {
        MusicPlayer player = new(new SingleSoundPlayer(new AudioSourceIW(_first)));
        _ = player.PlayScreensSceneMusic();
        _ = player.PlayVictoryMusic();
        Advance(5);
        Assert.Equal(("victory", true), (_first.Clip?.Name, _first.IsPlaying));

        // All screens that tell of a victory ask for its music.
        Advance(11 * 60);
        _ = player.PlayVictoryMusic();
        Advance(5);
        Assert.False(_first.IsPlaying);

        _ = player.PlayScreensSceneMusic();
        player.Stop();
        Advance(5);
        Assert.False(_first.IsPlaying);

        _ = player.PlayScreensSceneMusic();
        Advance(5);
        Assert.Equal(("main-theme", true), (_first.Clip?.Name, _first.IsPlaying));
    }

    [Fact]
    public void DangerAddsTheSecondLayerUntilTheBattleEnds()
    {
        SettingsManager settings = new(new SettingsModel { MasterVolume = 1, MusicVolume = 0.5f }, () => { });
        IDangerMonitor dangers = Substitute.For<IDangerMonitor>();
        IBattleCompletionHandler battle = Substitute.For<IBattleCompletionHandler>();
        LayeredMusicPlayerInitialiser initialiser = Host.Scenes.Active.Create("Music").AddComponent(
            new LayeredMusicPlayerInitialiser { PrimaryAudioSource = _first, SecondaryAudioSource = _second });
        SoundKeyPair waves = new(new SoundKey(SoundType.Music, "waves-base"), new SoundKey(SoundType.Music, "waves-danger"));
        StartMusicAsync().Forget("Music");
        Advance(5);
        Assert.Equal((true, 0.5f, true, 0f), (_first.IsPlaying, _first.Volume, _second.IsPlaying, _second.Volume));

        // An end without a start changes nothing for the next danger.
        dangers.DangerEnd += Raise.Event();
        dangers.DangerStart += Raise.Event();
        dangers.DangerStart += Raise.Event();
        dangers.DangerEnd += Raise.Event();
        Advance(60);
        Assert.InRange(_second.Volume, 0.2f, 0.3f);
        settings.MusicVolume = 0.8f;
        settings.Save();
        Assert.Equal((0.8f, 0.8f), (_first.Volume, _second.Volume));

        dangers.DangerEnd += Raise.Event();
        Advance(130);
        Assert.Equal(0, _second.Volume);

        _first.Stop();
        battle.BattleCompleted += Raise.Event();
        Assert.False(_second.IsPlaying);

        async Task StartMusicAsync() => _ = new LevelMusicPlayer(
            await initialiser.CreatePlayerAsync(waves, settings), new DangerMonitorSummariser(dangers), battle);
    }

    [Fact]
    public void ADamagedCruiserIsADangerOnlyWhileBothFloat()
    {
        ICruiserController player = Substitute.For<ICruiserController>();
        ICruiserController enemy = Substitute.For<ICruiserController>();
        IDamagable hull = Substitute.For<IDamagable>();
        hull.MaxHealth.Returns(100);
        DangerMonitor monitor = new(
            Substitute.For<IDeferrer>(), player, enemy, new HealthThresholdMonitor(hull, 0.5f), new HealthThresholdMonitor(hull, 0));
        int starts = 0;
        monitor.DangerStart += (_, _) => starts++;

        player.IsAlive.Returns(true);
        SetHealth(40);
        Assert.Equal(0, starts);
        enemy.IsAlive.Returns(true);
        SetHealth(60);
        SetHealth(40);
        Assert.Equal(1, starts);

        void SetHealth(float health)
        {
            hull.Health.Returns(health);
            hull.HealthChanged += Raise.Event();
        }
    }
}
