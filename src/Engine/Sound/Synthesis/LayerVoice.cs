namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>
/// One stroke of a layer: its source, its filters, its volume. It works in short pieces, within which everything that
/// moves runs straight.
/// </summary>
internal sealed class LayerVoice
{
    private const int PieceLength = 32;
    private const float SampleRate = SoundMixer.SampleRate;

    private readonly Layer _layer;
    private readonly float _note;
    private readonly float _held;
    private readonly Loop _loop;
    private readonly float _gain;
    private readonly ISource _source;
    private Filter _lowPass = new(FilterKind.Low);
    private Filter _highPass = new(FilterKind.High);
    private Filter _bandPass = new(FilterKind.Band);

    /// <param name="note">What pitches and filters are multiples of, in hertz; 1 for a sound effect.</param>
    /// <param name="held">Seconds until the release.</param>
    /// <param name="loop">Set for a layer that never begins or ends.</param>
    public LayerVoice(Layer layer, float note, float held, uint seed, Loop loop = default)
    {
        _layer = layer;
        _note = note;
        _held = held;
        _loop = loop;
        _gain = Decibels.ToGain(layer.Volume) / MathF.Sqrt(layer.Copies);
        _source = layer switch
        {
            { Modes.Length: > 0 } => new StruckBody(layer.Modes, layer.Pitch.Start * note),
            { Wave: Wave.White } => new WhiteNoise(seed),
            { Wave: Wave.Pink } => new PinkNoise(seed),
            { Wave: Wave.Brown } => new BrownNoise(seed),
            _ => new Tone(layer, note, seed, loop),
        };
    }

    /// <summary>Samples until it has died away.</summary>
    public int Length
    {
        get
        {
            float end = _held + _layer.Release;
            if (_layer is { Decay: { } decay, Sustain: 0 })
                end = MathF.Min(end, _layer.Attack + _layer.Hold + decay);
            return (int)(end * SampleRate);
        }
    }

    /// <summary>Fills from the beginning on. Called twice, it goes on where it was, as a loop does.</summary>
    public void Fill(Span<float> samples)
    {
        for (int start = 0; start < samples.Length; start += PieceLength)
        {
            Span<float> piece = samples[start..Math.Min(start + PieceLength, samples.Length)];
            float time = start / SampleRate;
            _source.Make(piece, start);
            ApplyFilters(piece, time);
            if (_layer.Drive > 0)
                Overdrive(piece, _layer.Drive);
            ApplyVolume(piece, VolumeAt(time), VolumeAt((start + piece.Length) / SampleRate));
        }
    }

    private static void Overdrive(Span<float> piece, float drive)
    {
        float gain = 1 + drive;
        float back = 1 / MathF.Tanh(gain);
        foreach (ref float sample in piece)
            sample = MathF.Tanh(sample * gain) * back;
    }

    private static void ApplyVolume(Span<float> piece, float from, float to)
    {
        float step = (to - from) / piece.Length;
        foreach (ref float sample in piece)
        {
            sample *= from;
            from += step;
        }
    }

    private static float Ease(float part) => part * part * (3 - 2 * part);

    private void ApplyFilters(Span<float> piece, float time)
    {
        if (_layer.LowPass is { } low)
            _lowPass.Apply(piece, low.At(time) * _note, _layer.Resonance);
        if (_layer.HighPass is { } high)
            _highPass.Apply(piece, high.At(time) * _note, _layer.Resonance);
        if (_layer.BandPass is { } band)
            _bandPass.Apply(piece, band.At(time) * _note, _layer.Resonance);
    }

    private float VolumeAt(float time)
    {
        float volume = _loop.IsNone ? _gain * EnvelopeAt(time) : _gain;
        if (_layer.Tremolo is { } tremolo)
            volume *= 1 - tremolo.Depth * (0.5f - 0.5f * _loop.At(tremolo, time));
        return volume;
    }

    private float EnvelopeAt(float time)
    {
        if (time < _held)
            return HeldEnvelopeAt(time);

        // The mirror of an attack, so that a note fades out just as the next one fades in.
        return HeldEnvelopeAt(_held) * Ease(MathF.Max(0, 1 - (time - _held) / _layer.Release));
    }

    private float HeldEnvelopeAt(float time)
    {
        if (time < _layer.Attack)
            return Ease(time / _layer.Attack);
        if (_layer.Decay is not { } decay)
            return 1;

        float fallen = MathF.Max(0, time - _layer.Attack - _layer.Hold) / decay;
        return _layer.Sustain + (1 - _layer.Sustain) * Decibels.Decay(fallen);
    }
}
