using System.Diagnostics;

namespace Ironwake.Engine.Sound;

/// <summary>
/// Recorded sound in 16 bits, which keeps minutes of music small. Its length is known at once; the samples of a
/// described sound are made in the background, and only if somebody can hear them. Until then it is silent.
/// </summary>
public sealed class SoundClip
{
    private readonly Func<short[]>? _make;
    private volatile short[] _samples = [];
    private int _isPrepared;

    /// <summary>Everybody who begins to play this clip.</summary>
    internal Crowd Crowd;

    /// <param name="name">Where it came from, for the log.</param>
    /// <param name="samples">From −1 to 1, in one channel.</param>
    public SoundClip(string name, ReadOnlySpan<float> samples) : this(name, samples.Length, channels: 1)
    {
        _isPrepared = 1;
        _samples = ToShorts(samples);
    }

    /// <param name="make">Makes the samples; it runs on any thread, and again after <see cref="Forget"/>.</param>
    public SoundClip(string name, int frameCount, int channels, Func<short[]> make) : this(name, frameCount, channels) =>
        _make = make;

    private SoundClip(string name, int frameCount, int channels)
    {
        if (channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(channels), channels, null);
        Name = name;
        FrameCount = frameCount;
        Channels = channels;
    }

    public string Name { get; }

    public int Channels { get; }

    /// <summary>The length in samples of one channel.</summary>
    public int FrameCount { get; }

    /// <summary>The length in seconds at normal pitch.</summary>
    public float Length => FrameCount / (float)SoundMixer.SampleRate;

    /// <summary>All samples, or none while they are being made.</summary>
    public ReadOnlySpan<short> Samples => _samples;

    /// <summary>The time of the last <see cref="Prepare"/>.</summary>
    internal long LastWanted { get; private set; }

    /// <summary>Silence in place of a sound that isn't there or is broken, with a line in the log.</summary>
    public static SoundClip Missing(string name, string reason)
    {
        Log.Error($"Sound {name} can't be played: {reason}");
        return new SoundClip(name, samples: []);
    }

    /// <summary>Begins to make the samples in the background, unless they are there or on their way.</summary>
    public void Prepare()
    {
        LastWanted = Stopwatch.GetTimestamp();
        if (Volatile.Read(ref _isPrepared) == 0)
            Task.Run(PrepareNow);
    }

    /// <summary>Makes the samples inside the call, unless they are there or on their way.</summary>
    public void PrepareNow()
    {
        if (Interlocked.Exchange(ref _isPrepared, 1) == 0)
            Make();
    }

    /// <summary>Frees the memory of samples that can be made again.</summary>
    internal void Forget()
    {
        if (_make is null)
            return;
        _samples = [];
        Volatile.Write(ref _isPrepared, 0);
    }

    public override string ToString() => Name;

    internal static short ToShort(float sample) => (short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);

    private static short[] ToShorts(ReadOnlySpan<float> samples)
    {
        short[] shorts = new short[samples.Length];
        for (int i = 0; i < samples.Length; i++)
            shorts[i] = ToShort(samples[i]);
        return shorts;
    }

    private void Make()
    {
        try
        {
            short[] samples = _make!();
            if (samples.Length != FrameCount * Channels)
                throw new InvalidOperationException($"{samples.Length} samples instead of {FrameCount * Channels}.");
            _samples = samples;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Sound {Name}");
        }
    }
}
