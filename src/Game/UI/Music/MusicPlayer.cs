using Ironwake.Data.Static;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Music;

/// <summary>Plays the music outside battles, one track at a time. Asking for the current track changes nothing.</summary>
public sealed class MusicPlayer(SingleSoundPlayer soundPlayer)
{
    private SoundKey? _currentKey;
    private AudioClipWrapper? _currentMusic;
    private int _generation;

    public Task PlayScreensSceneMusic() => PlayMusic(SoundKeys.Music.MainTheme, loop: true);

    public Task PlayVictoryMusic() => PlayMusic(SoundKeys.Music.Victory);

    public Task PlayDefeatMusic() => PlayMusic(SoundKeys.Music.Defeat);

    public Task PlayTrashMusic() => PlayMusic(SoundKeys.Music.TrashTalk);

    public Task PlayCutsceneMusic() => PlayMusic(SoundKeys.Music.Cutscene);

    public Task PlayCreditsMusic() => PlayMusic(SoundKeys.Music.Credits);

    public async Task PlayMusic(SoundKey soundKey, bool loop = false)
    {
        if (soundKey == _currentKey)
            return;

        Stop();
        _currentKey = soundKey;
        int generation = _generation;
        AudioClipWrapper? music = await SoundFetcher.GetSoundAsync(soundKey);
        if (generation != _generation)
        {
            music?.Handle?.Release();
            return;
        }

        _currentMusic = music;
        soundPlayer.PlaySound(music, loop);
    }

    /// <summary>Ends the music, also one that is still being loaded.</summary>
    public void Stop()
    {
        _generation++;
        soundPlayer.Stop();
        _currentMusic?.Handle?.Release();
        _currentMusic = null;
        _currentKey = null;
    }
}
