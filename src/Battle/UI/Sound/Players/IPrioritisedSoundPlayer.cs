namespace Ironwake.UI.Sound.Players;

/// <summary>Makes announcements, one at a time and the urgent ones first.</summary>
public interface IPrioritisedSoundPlayer
{
    bool Enabled { get; set; }

    void PlaySound(PrioritisedSoundKey soundKey);
}
