using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound;

/// <summary>Silences a battle while it is paused. Dispose it with the battle's scene, or the menus would be silent too.</summary>
public sealed class PausableAudioListener : IManagedDisposable
{
    private readonly AudioListenerIW _audioListener;

    public PausableAudioListener(AudioListenerIW audioListener, PauseGameManager pauseGameManager)
    {
        _audioListener = audioListener;
        pauseGameManager.GamePaused += (_, _) => audioListener.Pause();
        pauseGameManager.GameResumed += (_, _) => audioListener.Resume();
    }

    public void DisposeManagedState() => _audioListener.Resume();
}
