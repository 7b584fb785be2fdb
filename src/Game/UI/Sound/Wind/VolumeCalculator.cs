using Ironwake.Data.Settings;
using Ironwake.Utils.DataStructures;

namespace Ironwake.UI.Sound.Wind;

/// <summary>The wind is silent at the closest zoom and has the full volume of the surroundings at the widest.</summary>
public sealed class VolumeCalculator(IRange<float> validOrthographicSizes, SettingsManager settingsManager)
{
    public float FindVolume(float orthographicSize) =>
        FindProportion(orthographicSize) * settingsManager.EffectiveAmbientVolume * settingsManager.EffectiveMasterVolume;

    private float FindProportion(float size)
    {
        (float min, float max) = (validOrthographicSizes.Min, validOrthographicSizes.Max);
        return (Math.Clamp(size, min, max) - min) / (max - min);
    }
}
