namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A wave with a pitch, or several copies of it side by side.</summary>
internal sealed class Tone : ISource
{
    // A semitone is so much of a frequency.
    private const float Semitone = 0.0595f;
    private const float HighestFrequency = SoundMixer.SampleRate * 0.45f;

    private readonly Layer _layer;
    private readonly float _note;
    private readonly Loop _loop;
    private readonly Copy[] _copies;

    public Tone(Layer layer, float note, uint seed, Loop loop)
    {
        _layer = layer;
        _note = note;
        _loop = loop;
        _copies = new Copy[layer.Copies];
        for (int i = 0; i < _copies.Length; i++)
        {
            float place = _copies.Length == 1 ? 0 : i / (_copies.Length - 1f) - 0.5f;
            _copies[i].Detune = MathF.Pow(2, place * layer.Detune / 1200);
            _copies[i].Phase = _copies.Length == 1 ? 0 : Randomness.Unit(seed, i);
        }
    }

    public void Make(Span<float> piece, int start)
    {
        piece.Clear();
        float time = start / (float)SoundMixer.SampleRate;
        float end = (start + piece.Length) / (float)SoundMixer.SampleRate;
        foreach (ref Copy copy in _copies.AsSpan())
        {
            float step = FrequencyAt(time, copy.Detune) / SoundMixer.SampleRate;
            float change = (FrequencyAt(end, copy.Detune) / SoundMixer.SampleRate - step) / piece.Length;
            Add(piece, ref copy, step + change / 2, change, time);
        }
    }

    private static float Turn(float phase) => phase >= 1 ? phase - MathF.Floor(phase) : phase;

    private static void Add<TWave>(Span<float> piece, ref Copy copy, float step, float change) where TWave : IWave
    {
        float phase = copy.Phase;
        foreach (ref float sample in piece)
        {
            sample += TWave.At(phase, step);
            phase = Turn(phase + step);
            step += change;
        }

        copy.Phase = phase;
    }

    private static void AddModulated(Span<float> piece, ref Copy copy, float step, float change, float ratio, float depth)
    {
        foreach (ref float sample in piece)
        {
            sample += Sine.At(copy.Phase + depth * Sine.At(copy.ModulationPhase));
            copy.ModulationPhase = Turn(copy.ModulationPhase + step * ratio);
            copy.Phase = Turn(copy.Phase + step);
            step += change;
        }
    }

    private void Add(Span<float> piece, ref Copy copy, float step, float change, float time)
    {
        switch (_layer.Wave)
        {
            case Wave.Sine when _layer.Modulation is { } modulation:
                AddModulated(piece, ref copy, step, change, modulation.Ratio, modulation.Depth.At(time) / MathF.Tau);
                break;
            case Wave.Sine:
                Add<Sine>(piece, ref copy, step, change);
                break;
            case Wave.Triangle:
                Add<Triangle>(piece, ref copy, step, change);
                break;
            case Wave.Saw:
                Add<Saw>(piece, ref copy, step, change);
                break;
            case Wave.Square:
                Add<Square>(piece, ref copy, step, change);
                break;
            default:
                throw new InvalidOperationException($"{_layer.Wave} is no tone.");
        }
    }

    private float FrequencyAt(float time, float detune)
    {
        float frequency = _loop.Fit(_layer.Pitch.At(time) * _note * detune);
        if (_layer.Vibrato is { } vibrato)
            frequency *= 1 + vibrato.Depth * Semitone * _loop.At(vibrato, time);
        return MathF.Min(frequency, HighestFrequency);
    }

    private struct Copy
    {
        public float Detune;
        public float Phase;
        public float ModulationPhase;
    }
}
