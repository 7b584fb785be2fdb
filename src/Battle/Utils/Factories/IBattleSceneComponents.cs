using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils.Factories;

/// <summary>What the services of a battle need of its scene.</summary>
public interface IBattleSceneComponents
{
    /// <summary>Waits in game time.</summary>
    IDeferrer Deferrer { get; }

    IDeferrer RealTimeDeferrer { get; }

    IUpdaterProvider UpdaterProvider { get; }

    /// <summary>At the volume of alerts.</summary>
    IAudioSource PrioritisedSoundPlayerAudioSource { get; }

    /// <summary>At the volume of the interface, and heard while all else is paused.</summary>
    IAudioSource UISoundsAudioSource { get; }
}
