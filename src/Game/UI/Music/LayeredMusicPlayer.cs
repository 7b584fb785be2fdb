using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.UI.Music;

/// <summary>Plays the two layers of a battle's music in step. The second one is silent until it is asked for.</summary>
public sealed class LayeredMusicPlayer : IManagedDisposable
{
    private const float FADE_TIME_IN_S = 2;

    private readonly AudioVolumeFade _fade;
    private readonly IAudioSource _primarySource;
    private readonly IAudioSource _secondarySource;
    private readonly SettingsManager _settingsManager;
    private bool _isDisposed;
    private bool _isSecondaryWanted;

    public LayeredMusicPlayer(
        AudioVolumeFade fade, IAudioSource primarySource, IAudioSource secondarySource, SettingsManager settingsManager)
    {
        _fade = fade;
        _primarySource = primarySource;
        _secondarySource = secondarySource;
        _settingsManager = settingsManager;
        _settingsManager.SettingsSaved += OnSettingsSaved;
    }

    private float MusicVolume => _settingsManager.EffectiveMusicVolume * _settingsManager.EffectiveMasterVolume;

    private float SecondaryVolume => _isSecondaryWanted ? MusicVolume : 0;

    public void Play()
    {
        if (_primarySource.IsPlaying)
            return;

        _primarySource.Volume = MusicVolume;
        _primarySource.Play(isSpatial: false, loop: true);
        _secondarySource.Volume = 0;
        _secondarySource.Play(isSpatial: false, loop: true);
    }

    public void PlaySecondary() => FadeSecondary(isWanted: true);

    public void StopSecondary() => FadeSecondary(isWanted: false);

    public void Stop()
    {
        _primarySource.Stop();
        _secondarySource.Stop();
    }

    public void DisposeManagedState()
    {
        if (_isDisposed)
            return;

        _isDisposed = true;
        _settingsManager.SettingsSaved -= OnSettingsSaved;
        _primarySource.FreeAudioClip();
        _secondarySource.FreeAudioClip();
    }

    private void FadeSecondary(bool isWanted)
    {
        _isSecondaryWanted = isWanted;
        _fade.Stop();
        _fade.FadeToVolume(_secondarySource, SecondaryVolume, FADE_TIME_IN_S);
    }

    private void OnSettingsSaved(object? sender, EventArgs e)
    {
        _fade.Stop();
        _primarySource.Volume = MusicVolume;
        _secondarySource.Volume = SecondaryVolume;
    }
}

/// <summary>Has the two sound sources on which a battle's music plays.</summary>
public sealed class LayeredMusicPlayerInitialiser : SceneComponent
{
    public required SoundSource PrimaryAudioSource { get; init; }

    public required SoundSource SecondaryAudioSource { get; init; }

    /// <summary>Loads both layers. The player waits for its first order.</summary>
    public async Task<LayeredMusicPlayer> CreatePlayerAsync(SoundKeyPair soundKeys, SettingsManager settingsManager)
    {
        AudioVolumeFade fade = new(GetComponent<CoroutineStarter>() ?? SceneObject.AddComponent<CoroutineStarter>(), TimeIW.Instance);
        // The music goes on while the battle is paused, so that the player hears what the volume sliders do.
        PrimaryAudioSource.IgnoresPause = SecondaryAudioSource.IgnoresPause = true;
        AudioSourceIW primarySource = new(PrimaryAudioSource);
        AudioSourceIW secondarySource = new(SecondaryAudioSource);
        primarySource.AudioClip = await SoundFetcher.GetSoundAsync(soundKeys.PrimaryKey);
        secondarySource.AudioClip = await SoundFetcher.GetSoundAsync(soundKeys.SecondaryKey);
        return new LayeredMusicPlayer(fade, primarySource, secondarySource, settingsManager);
    }
}

/// <summary>Plays a battle's music from its beginning to its end, and adds the second layer while there is danger.</summary>
public sealed class LevelMusicPlayer
{
    private readonly LayeredMusicPlayer _musicPlayer;
    private readonly DangerMonitorSummariser _danger;
    private readonly IBattleCompletionHandler _battleCompletionHandler;

    public LevelMusicPlayer(
        LayeredMusicPlayer musicPlayer, DangerMonitorSummariser danger, IBattleCompletionHandler battleCompletionHandler)
    {
        _musicPlayer = musicPlayer;
        _danger = danger;
        _battleCompletionHandler = battleCompletionHandler;

        _danger.IsInDanger.ValueChanged += OnDangerChanged;
        _battleCompletionHandler.BattleCompleted += OnBattleCompleted;
        _musicPlayer.Play();
    }

    private void OnDangerChanged(object? sender, EventArgs e)
    {
        if (_danger.IsInDanger.Value)
            _musicPlayer.PlaySecondary();
        else
            _musicPlayer.StopSecondary();
    }

    private void OnBattleCompleted(object? sender, EventArgs e)
    {
        _danger.IsInDanger.ValueChanged -= OnDangerChanged;
        _battleCompletionHandler.BattleCompleted -= OnBattleCompleted;
        _musicPlayer.Stop();
        _musicPlayer.DisposeManagedState();
    }
}
