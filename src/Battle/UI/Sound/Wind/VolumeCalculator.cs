using Ironwake.Data.Settings;
using Ironwake.Utils.DataStructures;

namespace Ironwake.UI.Sound.Wind;

/// <summary>The wind is silent at the closest zoom and has the full volume of the surroundings at the widest.</summary>
public sealed class VolumeCalculator(IRange<float> validOrthographicSizes, SettingsManager settingsManager)
{
    public float FindVolume(float orthographicSize) =>
        FindProportion(orthographicSize, validOrthographicSizes) * settingsManager.EffectiveAmbientVolume * settingsManager.EffectiveMasterVolume;

    /// <summary>From 0 at the range's lower end to 1 at its upper.</summary>
    public static float FindProportion(float value, IRange<float> range) =>
        (Math.Clamp(value, range.Min, range.Max) - range.Min) / (range.Max - range.Min);
}
