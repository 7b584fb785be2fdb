namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Metal or glass that was hit once: each of its tones dies away in its own time.</summary>
internal sealed class StruckBody : ISource
{
    private readonly Mode[] _modes;

    /// <param name="modes">Lists of pitch, volume and time to die away.</param>
    /// <param name="pitch">What the pitches are multiples of, in hertz.</param>
    public StruckBody(float[][] modes, float pitch) =>
        _modes = [.. modes.Select(mode => new Mode(mode[0] * pitch, Decibels.ToGain(mode[1]), mode[2]))];

    public void Make(Span<float> piece, int start)
    {
        piece.Clear();
        foreach (ref Mode mode in _modes.AsSpan())
            mode.Add(piece);
    }

    /// <summary>A sine that dies away by itself: each sample follows from the last two.</summary>
    private struct Mode
    {
        private readonly float _fromLast;
        private readonly float _fromBefore;
        private float _last;
        private float _before;

        public Mode(float frequency, float gain, float decay)
        {
            float turn = MathF.Tau * frequency / SoundMixer.SampleRate;
            if (turn > MathF.PI * 0.8f)
                return;

            float loss = Decibels.DecayPerSample(decay);
            _fromLast = 2 * loss * MathF.Cos(turn);
            _fromBefore = -loss * loss;
            _before = -MathF.Sin(turn) / loss * gain;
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
}
