using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.Sound;

/// <summary>Plays the clicks of a scene's buttons, at the volume of the interface.</summary>
public sealed class InterfaceSounds : SceneComponent
{
    private EffectVolumeAudioSource? _source;

    public SingleSoundPlayer Player => field ??= new SingleSoundPlayer(
        _source = EffectVolumeAudioSource.ForInterface(SceneObject.AddComponent<SoundSource>(), DataProvider.SettingsManager));

    /// <summary>The player on a god's object, which gets one at the first call.</summary>
    public static SingleSoundPlayer Of(SceneComponent god) =>
        (god.GetComponent<InterfaceSounds>() ?? god.SceneObject.AddComponent<InterfaceSounds>()).Player;

    protected override void OnGone() => _source?.DisposeManagedState();
}
