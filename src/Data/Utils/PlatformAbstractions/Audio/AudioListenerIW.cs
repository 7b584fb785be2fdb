using Ironwake.Engine;

namespace Ironwake.Utils.PlatformAbstractions.Audio;

/// <summary>Pauses and resumes all sound. Every source keeps its place in its clip.</summary>
public sealed class AudioListenerIW
{
    public void Pause() => GameHost.Current.Sound.IsPaused = true;

    public void Resume() => GameHost.Current.Sound.IsPaused = false;
}
