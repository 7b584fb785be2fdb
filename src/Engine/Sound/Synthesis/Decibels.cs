namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Volumes as a designer writes them, and as samples need them.</summary>
internal static class Decibels
{
    /// <summary>The natural logarithm of a thousandth: 60 decibels down counts as gone.</summary>
    private const float Gone = -6.9078f;

    public static float ToGain(float decibels) => MathF.Pow(10, decibels / 20);

    /// <summary>What remains of a sound after a part of the time in which it dies away.</summary>
    public static float Decay(float part) => MathF.Exp(Gone * part);

    public static float DecayPerSample(float seconds) => Decay(1 / (seconds * SoundMixer.SampleRate));
}
