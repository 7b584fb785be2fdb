namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The shape of a tone.</summary>
internal interface IWave
{
    /// <param name="phase">The place in the wave, from 0 to 1.</param>
    /// <param name="step">The phase's change a sample, by which hard edges are rounded so that they don't whistle.</param>
    static abstract float At(float phase, float step);
}

internal readonly struct Sine : IWave
{
    public static float At(float phase, float step) => At(phase);

    public static float At(float phase)
    {
        // Fold the turn onto the quarter around 0, where a short polynomial is exact enough.
        float turn = phase - 0.25f;
        turn -= MathF.Round(turn);
        float x = 0.25f - MathF.Abs(turn);
        float square = x * x;
        return x * (6.2831853f + square * (-41.341702f + square * (81.605249f + square * (-76.705859f + square * 42.058694f))));
    }
}

internal readonly struct Triangle : IWave
{
    public static float At(float phase, float step)
    {
        float fromBottom = phase < 0.75f ? phase + 0.25f : phase - 0.75f;
        return 1 - 4 * MathF.Abs(fromBottom - 0.5f);
    }
}

internal readonly struct Saw : IWave
{
    public static float At(float phase, float step) => 2 * phase - 1 - Edge.At(phase, step);
}

internal readonly struct Square : IWave
{
    public static float At(float phase, float step)
    {
        float opposite = phase < 0.5f ? phase + 0.5f : phase - 0.5f;
        return (phase < 0.5f ? 1 : -1) + Edge.At(phase, step) - Edge.At(opposite, step);
    }
}

/// <summary>What rounds a jump of 2 at the phase 0.</summary>
internal static class Edge
{
    public static float At(float phase, float step)
    {
        if (phase < step)
        {
            float after = phase / step;
            return after + after - after * after - 1;
        }

        if (phase > 1 - step)
        {
            float before = (phase - 1) / step;
            return before * before + before + before + 1;
        }

        return 0;
    }
}
