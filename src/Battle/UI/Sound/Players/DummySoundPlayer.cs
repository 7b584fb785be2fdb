namespace Ironwake.UI.Sound.Players;

/// <summary>Keeps quiet, for the side that the player doesn't command.</summary>
public sealed class DummySoundPlayer : IPrioritisedSoundPlayer
{
    public bool Enabled { get; set; }

    public void PlaySound(PrioritisedSoundKey soundKey) { }
}
