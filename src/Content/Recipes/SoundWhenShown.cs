using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Utils.Factories;

namespace Ironwake.Content.Recipes;

/// <summary>Plays the sound source of its object whenever the object appears, at the volume of effects.</summary>
internal sealed class SoundWhenShown : SceneComponent
{
    protected override void OnEnabled()
    {
        SoundSource source = SceneObject.GetRequiredComponent<SoundSource>();
        if (FactoryProvider.SettingsManager is { } settings)
            source.Volume = settings.EffectiveMasterVolume * settings.EffectiveEffectVolume;

        source.Play();
    }
}
