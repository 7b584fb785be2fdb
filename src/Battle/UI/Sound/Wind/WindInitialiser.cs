using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound.Wind;

/// <summary>Has the source that carries the sound of the wind.</summary>
public sealed class WindInitialiser : SceneComponent
{
    public required SoundSource AudioSource { get; init; }

    public WindManager Initialise(ICamera camera, IRange<float> validOrthographicSizes, SettingsManager settingsManager) =>
        new(new AudioSourceIW(AudioSource), camera, new VolumeCalculator(validOrthographicSizes, settingsManager), settingsManager);
}
