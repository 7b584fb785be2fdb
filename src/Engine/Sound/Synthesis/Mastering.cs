namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The last hand on a recording: its room, its loudness, its ends.</summary>
internal static class Mastering
{
    /// <summary>No sample is louder; a device's own filters need the rest.</summary>
    private const float HighestPeak = 0.89f;

    // Whatever an echo or a room still holds of a sound after so long can't be heard.
    private const int LongestRing = 10 * SoundMixer.SampleRate;

    private const float BendFrom = 0.6f;
    private const int FadeLength = SoundMixer.SampleRate / 50;

    /// <param name="isMono">Mixes both sides into one: a place in the world is all the side that an effect needs.</param>
    public static void Finish(Recording recording, Production production, bool isMono)
    {
        foreach (IEffect effect in Effects(production))
        {
            // A loop begins with its own end still ringing.
            if (production.Loop)
            {
                using Recording end = recording.CopyEnd(LongestRing);
                effect.Apply(end);
            }

            effect.Apply(recording);
        }

        if (isMono)
            recording.MixSides();
        if (!production.Loop)
            FadeOut(recording);
        SetLoudness(recording, production.Loudness);
    }

    private static IEnumerable<IEffect> Effects(Production production)
    {
        if (production.Echo is { } echo)
            yield return new EchoEffect(echo);
        if (production.Reverb is { } reverb)
            yield return new ReverbEffect(reverb);
        yield return new SubsonicCut();
    }

    private static void FadeOut(Recording recording)
    {
        int length = Math.Min(FadeLength, recording.Length);
        for (int i = 1; i <= length; i++)
        {
            float gain = (i - 1f) / length;
            recording.Left[^i] *= gain;
            recording.Right[^i] *= gain;
        }
    }

    private static void SetLoudness(Recording recording, float wanted)
    {
        // Bending the peaks makes it quieter, so it may take a few turns.
        const int MostTurns = 5;
        for (int turn = 0; turn < MostTurns; turn++)
        {
            float missing = wanted - LoudnessMeter.Measure(recording.Left, recording.Right);
            if (MathF.Abs(missing) < 0.1f)
                return;
            recording.Scale(Decibels.ToGain(MathF.Min(missing, 60)));
            if (!(BendPeaks(recording.Left) | BendPeaks(recording.Right)))
                return;
        }
    }

    private static bool BendPeaks(Span<float> samples)
    {
        const float Room = HighestPeak - BendFrom;
        bool hasBent = false;
        foreach (ref float sample in samples)
        {
            float excess = MathF.Abs(sample) - BendFrom;
            if (excess <= 0)
                continue;
            sample = MathF.CopySign(BendFrom + Room * excess / (excess + Room), sample);
            hasBent = true;
        }

        return hasBent;
    }
}
