using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound;

/// <summary>Silences a battle while it is paused. Lives as long as the battle's scene.</summary>
public sealed class PausableAudioListener
{
    public PausableAudioListener(AudioListenerIW audioListener, PauseGameManager pauseGameManager)
    {
        pauseGameManager.GamePaused += (_, _) => audioListener.Pause();
        pauseGameManager.GameResumed += (_, _) => audioListener.Resume();
    }
}
