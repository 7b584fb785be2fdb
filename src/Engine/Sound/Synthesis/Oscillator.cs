namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The shapes of waves. A phase is counted in turns, from 0 to 1.</summary>
internal static class Oscillator
{
    public static float Sine(float phase)
    {
        // Fold the turn onto the quarter around 0, where a short polynomial is exact enough.
        float turn = phase - 0.25f;
        turn -= MathF.Round(turn);
        float x = 0.25f - MathF.Abs(turn);
        float square = x * x;
        return x * (6.2831853f + square * (-41.341702f + square * (81.605249f + square * (-76.705859f + square * 42.058694f))));
    }

    public static float Triangle(float phase) => 1 - 4 * MathF.Abs(phase - 0.5f);

    /// <param name="step">The phase's change a sample, by which the edge is rounded so that it doesn't whistle.</param>
    public static float Saw(float phase, float step) => 2 * phase - 1 - Edge(phase, step);

    public static float Square(float phase, float step)
    {
        float opposite = phase < 0.5f ? phase + 0.5f : phase - 0.5f;
        return (phase < 0.5f ? 1 : -1) + Edge(phase, step) - Edge(opposite, step);
    }

    private static float Edge(float phase, float step)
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
