namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A sound in the making, with a left and a right side.</summary>
internal sealed class Recording(int length) : IDisposable
{
    private readonly NativeArray<float> _left = new(length);
    private readonly NativeArray<float> _right = new(length);

    public Span<float> Left => _left.Values;

    public Span<float> Right => _right.Values;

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
            Span<float> toLeft = Left.Slice(start, count);
            Span<float> toRight = Right.Slice(start, count);
            for (int i = 0; i < count; i++)
            {
                toLeft[i] += samples[i] * left;
                toRight[i] += samples[i] * right;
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
        Left[^count..].CopyTo(copy.Left);
        Right[^count..].CopyTo(copy.Right);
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

    /// <summary>The samples as a clip keeps them. One channel is the left side.</summary>
    public short[] ToSamples(int channels)
    {
        short[] samples = new short[length * channels];
        for (int channel = 0; channel < channels; channel++)
        {
            ReadOnlySpan<float> side = channel == 0 ? Left : Right;
            for (int i = 0; i < length; i++)
                samples[i * channels + channel] = SoundClip.ToShort(side[i]);
        }

        return samples;
    }

    public void Dispose()
    {
        _left.Dispose();
        _right.Dispose();
    }
}
