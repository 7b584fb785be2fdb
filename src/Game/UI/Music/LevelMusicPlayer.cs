using Ironwake.Utils.BattleScene;

namespace Ironwake.UI.Music;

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
