/*
 * Steps through a fixed ring of background tracks, holding one layered player at a time.
 * Initialise must come first: it picks the starting song and begins to load its player. The play
 * and stop methods act on that player, and do nothing while none is loaded. Next gives up the old
 * player before the following one is loaded.
 */
using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.UI.Music;
using Ironwake.UI.Sound;
using Ironwake.Utils.DataStructures;
using static Ironwake.Data.Static.SoundKeys.Music.Background;

namespace Ironwake.Scenes.Test.Utilities.Sound;

/// <summary>Steps through the battle's music, and switches its danger layer.</summary>
internal sealed class MusicController : SceneComponent
{
    private const int StartingIndex = 3;

    private readonly CircularList<SoundKeyPair> _songs = new([Bobby, Confusion, Experimental, Juggernaut, Nothing, Sleeper, Againagain, Fortress]);

    // None while a track loads.
    private LayeredMusicPlayer? _musicPlayer;

    public required Label Title { get; init; }

    public required LayeredMusicPlayerInitialiser MusicInitialiser { get; init; }

    public void Initialise()
    {
        _songs.Index = StartingIndex;
        CreateMusicPlayerAsync().Forget("Loading the first track");
    }

    public void PlayBackground() => _musicPlayer?.Play();

    public void PlayDanger() => _musicPlayer?.PlaySecondary();

    public void Stop() => _musicPlayer?.Stop();

    public void StopDanger() => _musicPlayer?.StopSecondary();

    /// <summary>The new track waits for <see cref="PlayBackground"/>.</summary>
    public void Next()
    {
        // A press during a load is ignored, so that two loads cannot overlap and leave a player
        // that nobody disposes of.
        if (_musicPlayer is null)
            return;

        _musicPlayer.Stop();
        _musicPlayer.DisposeManagedState();
        _musicPlayer = null;
        _songs.Next();
        CreateMusicPlayerAsync().Forget("Loading the next track");
    }

    protected override void OnGone() => _musicPlayer?.DisposeManagedState();

    private async Task CreateMusicPlayerAsync()
    {
        // The title is set before the await, so it names the new track while that is still
        // loading.
        Title.Text = $"Song: {_songs.Current()}  ({_songs.Index}/{_songs.Items.Count})";
        _musicPlayer = await MusicInitialiser.CreatePlayerAsync(_songs.Current(), DataProvider.SettingsManager);
    }
}
