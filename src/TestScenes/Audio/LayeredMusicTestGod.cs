using Ironwake.Data;
using Ironwake.UI.Music;

namespace Ironwake.Scenes.Test.Audio;

/// <summary>A battle's music, whose danger layer fades in and out.</summary>
internal sealed class LayeredMusicTestGod : SceneComponent
{
    private LayeredMusicPlayer? _musicPlayer;

    public required LayeredMusicPlayerInitialiser Music { get; init; }

    public void StartDanger() => _musicPlayer?.PlaySecondary();

    public void StopDanger() => _musicPlayer?.StopSecondary();

    protected override void OnFirstFrame() => PlayAsync().Forget("The music");

    protected override void OnGone() => _musicPlayer?.DisposeManagedState();

    private async Task PlayAsync()
    {
        _musicPlayer = await Music.CreatePlayerAsync(SoundKeys.Music.Background.Confusion, DataProvider.SettingsManager);
        _musicPlayer.Play();
    }
}
