namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A sound in the making, with a left and a right side.</summary>
internal sealed class Recording(int length)
{
    public float[] Left { get; } = new float[length];

    public float[] Right { get; } = new float[length];

    public int Length => length;

    /// <summary>Adds samples from a place on. In a loop, what runs over the end goes on at the beginning.</summary>
    public void Add(ReadOnlySpan<float> samples, int start, float gain, float pan, bool isLoop)
    {
        float left = gain * MathF.Min(1, 1 - pan);
        float right = gain * MathF.Min(1, 1 + pan);
        if (isLoop)
            start = ((start % length) + length) % length;

        while (samples.Length > 0 && start < length)
        {
            int count = Math.Min(samples.Length, length - start);
            for (int i = 0; i < count; i++)
            {
                Left[start + i] += samples[i] * left;
                Right[start + i] += samples[i] * right;
            }

            samples = samples[count..];
            start = isLoop ? 0 : length;
        }
    }

    /// <summary>A copy of the last samples, or of all if there are fewer.</summary>
    public Recording CopyEnd(int count)
    {
        count = Math.Min(count, length);
        Recording copy = new(count);
        Left.AsSpan(length - count).CopyTo(copy.Left);
        Right.AsSpan(length - count).CopyTo(copy.Right);
        return copy;
    }

    public void Scale(float gain)
    {
        for (int i = 0; i < length; i++)
        {
            Left[i] *= gain;
            Right[i] *= gain;
        }
    }

    /// <summary>Makes both sides the same.</summary>
    public void MixSides()
    {
        for (int i = 0; i < length; i++)
            Left[i] = Right[i] = (Left[i] + Right[i]) / 2;
    }

    public float[] ToStereo()
    {
        float[] stereo = new float[length * 2];
        for (int i = 0; i < length; i++)
        {
            stereo[2 * i] = Left[i];
            stereo[2 * i + 1] = Right[i];
        }

        return stereo;
    }
}
