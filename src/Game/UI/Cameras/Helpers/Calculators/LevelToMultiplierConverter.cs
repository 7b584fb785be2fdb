namespace Ironwake.UI.Cameras.Helpers.Calculators;

/// <summary>What a speed level of the settings, from 1 to 9, means.</summary>
public sealed class LevelToMultiplierConverter
{
    private static readonly float[] Multipliers = [0.2f, 0.4f, 0.6f, 0.8f, 1, 1.5f, 2, 4, 8];

    public float LevelToMultiplier(int level)
    {
        if (level < 1 || level > Multipliers.Length)
            throw new ArgumentOutOfRangeException(nameof(level), level, $"Levels go from 1 to {Multipliers.Length}.");
        return Multipliers[level - 1];
    }
}
