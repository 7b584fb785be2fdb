namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>One stroke of a layer. It makes its samples in short pieces, within which pitch and volume run straight.</summary>
internal sealed class LayerVoice
{
    private const int PieceLength = 32;
    private const float Second = SoundMixer.SampleRate;

    // The natural logarithm of a thousandth: 60 decibels down counts as gone.
    private const float Gone = -6.9078f;

    private readonly Layer _layer;
    private readonly float _note;
    private readonly float _held;
    private readonly float _loopLength;
    private readonly uint _seed;
    private readonly float _gain;

    private readonly float[] _phases;
    private readonly float[] _modulationPhases;
    private readonly float[] _detunes;
    private readonly Mode[] _modes;
    private Filter _lowPass = new(FilterKind.Low);
    private Filter _highPass = new(FilterKind.High);
    private Filter _bandPass = new(FilterKind.Band);
    private PinkNoise _pink;
    private float _brown;

    /// <param name="note">What pitches and filters are multiples of, in hertz; 1 for a sound effect.</param>
    /// <param name="held">Seconds until the release.</param>
    /// <param name="loopLength">For a steady layer, the seconds after which it must be where it was; otherwise 0.</param>
    public LayerVoice(Layer layer, float note, float held, uint seed, float loopLength = 0)
    {
        _layer = layer;
        _note = note;
        _held = held;
        _seed = seed;
        _loopLength = loopLength;
        _gain = Decibels.ToGain(layer.Volume) / MathF.Sqrt(layer.Copies);

        _phases = new float[layer.Copies];
        _modulationPhases = new float[layer.Copies];
        _detunes = new float[layer.Copies];
        for (int i = 0; i < layer.Copies; i++)
        {
            float place = layer.Copies == 1 ? 0 : i / (layer.Copies - 1f) - 0.5f;
            _detunes[i] = MathF.Pow(2, place * layer.Detune / 1200);
            _phases[i] = layer.Copies == 1 ? 0 : Randomness.Unit(seed, -1 - i);
        }

        _modes = new Mode[layer.Modes.Length];
        for (int i = 0; i < _modes.Length; i++)
            _modes[i] = new Mode(layer.Modes[i], layer.Pitch.Start * note);
    }

    /// <summary>Samples until it has died away.</summary>
    public int Length
    {
        get
        {
            float end = _held + _layer.Release;
            if (_layer is { Decay: { } decay, Sustain: 0 })
                end = MathF.Min(end, _layer.Attack + _layer.Hold + decay);
            return (int)(end * Second);
        }
    }

    /// <summary>Fills from the beginning on. Called twice, it goes on where it was, as a loop does.</summary>
    public void Fill(Span<float> samples)
    {
        for (int start = 0; start < samples.Length; start += PieceLength)
        {
            Span<float> piece = samples[start..Math.Min(start + PieceLength, samples.Length)];
            float time = start / Second;
            float end = (start + piece.Length) / Second;
            MakeSource(piece, start, time, end);
            ApplyFilters(piece, time);
            if (_layer.Drive > 0)
                Overdrive(piece, _layer.Drive);
            ApplyVolume(piece, VolumeAt(time), VolumeAt(end));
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

    private void MakeSource(Span<float> piece, int start, float time, float end)
    {
        if (_modes.Length > 0)
        {
            piece.Clear();
            foreach (ref Mode mode in _modes.AsSpan())
                mode.Add(piece);
            return;
        }

        switch (_layer.Wave)
        {
            case Wave.White:
                for (int i = 0; i < piece.Length; i++)
                    piece[i] = Randomness.Signed(_seed, start + i);
                break;
            case Wave.Pink:
                for (int i = 0; i < piece.Length; i++)
                    piece[i] = _pink.Next(Randomness.Signed(_seed, start + i));
                break;
            case Wave.Brown:
                for (int i = 0; i < piece.Length; i++)
                    piece[i] = 4 * (_brown += 0.02f * (Randomness.Signed(_seed, start + i) - _brown));
                break;
            case Wave.Sine or Wave.Triangle or Wave.Saw or Wave.Square:
                piece.Clear();
                for (int copy = 0; copy < _phases.Length; copy++)
                    AddTone(piece, copy, FrequencyAt(time, copy), FrequencyAt(end, copy), time);
                break;
            default:
                throw new InvalidOperationException($"Unknown wave {_layer.Wave}.");
        }
    }

    private void AddTone(Span<float> piece, int copy, float from, float to, float time)
    {
        float phase = _phases[copy];
        float step = from / Second;
        float change = (to - from) / Second / piece.Length;
        step += change / 2;

        switch (_layer.Wave)
        {
            case Wave.Sine when _layer.Modulation is { } modulation:
                float depth = modulation.Depth.At(time) / MathF.Tau;
                ref float modulationPhase = ref _modulationPhases[copy];
                for (int i = 0; i < piece.Length; i++)
                {
                    piece[i] += Oscillator.Sine(phase + depth * Oscillator.Sine(modulationPhase));
                    modulationPhase = Turn(modulationPhase + step * modulation.Ratio);
                    phase = Turn(phase + step);
                    step += change;
                }

                break;
            case Wave.Sine:
                for (int i = 0; i < piece.Length; i++, step += change)
                {
                    piece[i] += Oscillator.Sine(phase);
                    phase = Turn(phase + step);
                }

                break;
            case Wave.Triangle:
                for (int i = 0; i < piece.Length; i++, step += change)
                {
                    piece[i] += Oscillator.Triangle(phase);
                    phase = Turn(phase + step);
                }

                break;
            case Wave.Saw:
                for (int i = 0; i < piece.Length; i++, step += change)
                {
                    piece[i] += Oscillator.Saw(phase, step);
                    phase = Turn(phase + step);
                }

                break;
            default:
                for (int i = 0; i < piece.Length; i++, step += change)
                {
                    piece[i] += Oscillator.Square(phase, step);
                    phase = Turn(phase + step);
                }

                break;
        }

        _phases[copy] = phase;
    }

    private static float Turn(float phase) => phase >= 1 ? phase - MathF.Floor(phase) : phase;

    private void ApplyFilters(Span<float> piece, float time)
    {
        if (_layer.LowPass is { } low)
            _lowPass.Apply(piece, low.At(time) * _note, _layer.Resonance);
        if (_layer.HighPass is { } high)
            _highPass.Apply(piece, high.At(time) * _note, _layer.Resonance);
        if (_layer.BandPass is { } band)
            _bandPass.Apply(piece, band.At(time) * _note, _layer.Resonance);
    }

    private float FrequencyAt(float time, int copy)
    {
        float frequency = InLoop(_layer.Pitch.At(time) * _note * _detunes[copy]);
        if (_layer.Vibrato is { } vibrato)
            frequency *= 1 + vibrato.Depth * 0.0595f * Oscillator.Sine(Cycle(vibrato.Rate, time));
        return MathF.Min(frequency, Second * 0.45f);
    }

    private float VolumeAt(float time)
    {
        float volume = _gain * EnvelopeAt(time);
        if (_layer.Tremolo is { } tremolo)
            volume *= 1 - tremolo.Depth * (0.5f - 0.5f * Oscillator.Sine(Cycle(tremolo.Rate, time)));
        return volume;
    }

    private float EnvelopeAt(float time)
    {
        if (_loopLength > 0)
            return 1;
        if (time < _held)
            return OpenEnvelopeAt(time);

        // The mirror of an attack, so that a note fades out just as the next one fades in.
        return OpenEnvelopeAt(_held) * Ease(MathF.Max(0, 1 - (time - _held) / _layer.Release));
    }

    private float OpenEnvelopeAt(float time)
    {
        if (time < _layer.Attack)
            return Ease(time / _layer.Attack);

        if (_layer.Decay is not { } decay)
            return 1;
        float fallen = MathF.Max(0, time - _layer.Attack - _layer.Hold) / decay;
        return _layer.Sustain + (1 - _layer.Sustain) * MathF.Exp(Gone * fallen);
    }

    private static float Ease(float part) => part * part * (3 - 2 * part);

    private float Cycle(float rate, float time) => Turn(InLoop(rate) * time);

    /// <summary>The nearest frequency that fits into the loop a whole number of times.</summary>
    private float InLoop(float frequency) =>
        _loopLength > 0 ? MathF.Max(1, MathF.Round(frequency * _loopLength)) / _loopLength : frequency;

    /// <summary>One tone of a struck body: a sine that dies away by itself.</summary>
    private struct Mode
    {
        private readonly float _fromLast;
        private readonly float _fromBefore;
        private float _last;
        private float _before;

        public Mode(float[] values, float note)
        {
            float turn = MathF.Tau * values[0] * note / Second;
            if (turn > MathF.PI * 0.8f)
                return;

            float decay = MathF.Exp(Gone / (values[2] * Second));
            _fromLast = 2 * decay * MathF.Cos(turn);
            _fromBefore = -decay * decay;
            _before = -MathF.Sin(turn) / decay * Decibels.ToGain(values[1]);
        }

        public void Add(Span<float> piece)
        {
            foreach (ref float sample in piece)
            {
                float next = _fromLast * _last + _fromBefore * _before;
                sample += _last;
                _before = _last;
                _last = next;
            }
        }
    }

    /// <summary>Turns white noise into pink with a few slow followers.</summary>
    private struct PinkNoise
    {
        private float _slow;
        private float _middle;
        private float _fast;

        public float Next(float white)
        {
            _slow = 0.99765f * _slow + white * 0.0990460f;
            _middle = 0.96300f * _middle + white * 0.2965164f;
            _fast = 0.57000f * _fast + white * 1.0526913f;
            return 0.25f * (_slow + _middle + _fast + white * 0.1848f);
        }
    }
}
