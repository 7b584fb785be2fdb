namespace Ironwake.Engine.Sound;

/// <summary>Everything that sounds. Without a device it runs on in silence.</summary>
public sealed class SoundSystem
{
    internal SoundSystem() { }

    /// <summary>Once a frame: follows moving sources and ends what has played out.</summary>
    internal void Advance()
    {
    }
}
