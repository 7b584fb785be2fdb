using Ironwake.Engine;

namespace Ironwake.UI.Sound.Players;

/// <summary>Makes announcements, one at a time and the urgent ones first.</summary>
public interface IPrioritisedSoundPlayer
{
    bool Enabled { get; set; }

    void PlaySound(PrioritisedSoundKey soundKey);
}

/// <summary>Drops an announcement while one plays that is as urgent or more so, and cuts off a lesser one.</summary>
public sealed class PrioritisedSoundPlayer(SingleSoundPlayer soundPlayer) : IPrioritisedSoundPlayer
{
    private PrioritisedSoundKey? _lastSoundKey;

    public bool Enabled { get; set; } = true;

    public void PlaySound(PrioritisedSoundKey soundKey)
    {
        if (!Enabled || soundPlayer.IsPlayingSound && _lastSoundKey?.Priority >= soundKey.Priority)
            return;

        _lastSoundKey = soundKey;
        soundPlayer.PlaySoundAsync(soundKey.Key).Forget($"Playing the announcement {soundKey.Key}");
    }
}

/// <summary>Keeps quiet, for the side that the player doesn't command.</summary>
public sealed class DummySoundPlayer : IPrioritisedSoundPlayer
{
    public bool Enabled { get; set; }

    public void PlaySound(PrioritisedSoundKey soundKey) { }
}
