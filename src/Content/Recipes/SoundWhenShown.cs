using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Recipes;

/// <summary>Plays the sound source of its object whenever the object appears, at the volume of effects.</summary>
internal sealed class SoundWhenShown : SceneComponent
{
    // Kept when the object disappears, for its sound may ring out.
    private EffectVolumeAudioSource? _source;

    protected override void OnEnabled()
    {
        SoundSource source = SceneObject.GetRequiredComponent<SoundSource>();
        _source ??= new EffectVolumeAudioSource(new AudioSourceIW(source), DataProvider.SettingsManager);
        source.Play();
    }

    protected override void OnGone() => _source?.DisposeManagedState();
}
