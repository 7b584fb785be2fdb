namespace Ironwake.Engine.Sound;

/// <summary>Recorded sound in 16 bits, which keeps minutes of music small. It never changes.</summary>
public sealed class SoundClip
{
    private readonly short[] _samples;

    /// <param name="name">Where it came from, for the log.</param>
    /// <param name="samples">From −1 to 1; with two channels left and right take turns.</param>
    /// <param name="channels">1 or 2.</param>
    public SoundClip(string name, ReadOnlySpan<float> samples, int channels = 1)
    {
        if (channels is not (1 or 2) || samples.Length % channels != 0)
            throw new ArgumentException($"{samples.Length} samples don't make {channels} channels.", nameof(channels));

        Name = name;
        Channels = channels;
        _samples = new short[samples.Length];
        for (int i = 0; i < samples.Length; i++)
            _samples[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
    }

    public string Name { get; }

    public int Channels { get; }

    /// <summary>The length in samples of one channel.</summary>
    public int FrameCount => _samples.Length / Channels;

    /// <summary>The length in seconds at normal pitch.</summary>
    public float Length => FrameCount / (float)SoundMixer.SampleRate;

    public ReadOnlySpan<short> Samples => _samples;

    public override string ToString() => Name;
}
