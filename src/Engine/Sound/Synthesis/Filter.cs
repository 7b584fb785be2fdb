/*
 * Filters samples in place, one piece per call, with the frequency fixed within a piece. The two
 * states carry over, so pieces join without a click. They live in the struct itself: a copy would
 * go on separately.
 */
namespace Ironwake.Engine.Sound.Synthesis;

internal enum FilterKind
{
    Low,
    High,
    Band,
}

/// <summary>A state-variable filter: it stays calm however fast its frequency moves.</summary>
internal struct Filter(FilterKind kind)
{
    private float _band;
    private float _low;

    /// <param name="frequency">In hertz.</param>
    public void Apply(Span<float> samples, float frequency, float resonance)
    {
        // The tangent grows without bound towards half the sample rate; at the upper limit of 0.45
        // it is about 6.3.
        float g = MathF.Tan(MathF.PI * Math.Clamp(frequency / SoundMixer.SampleRate, 0.0002f, 0.45f));
        float k = 1 / resonance;
        float a1 = 1 / (1 + g * (g + k));
        float a2 = g * a1;
        float a3 = g * a2;
        (float fromInput, float fromBand, float fromLow) = kind switch
        {
            FilterKind.Low => (0f, 0f, 1f),
            FilterKind.High => (1f, -k, -1f),
            FilterKind.Band => (0f, k, 0f),
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
        };

        float bandState = _band;
        float lowState = _low;
        for (int i = 0; i < samples.Length; i++)
        {
            float input = samples[i];
            float rest = input - lowState;
            float band = a1 * bandState + a2 * rest;
            float low = lowState + a2 * bandState + a3 * rest;
            // The output lies midway between old and new state, hence twice the output less the
            // old state.
            bandState = 2 * band - bandState;
            lowState = 2 * low - lowState;
            samples[i] = fromInput * input + fromBand * band + fromLow * low;
        }

        _band = bandState;
        _low = lowState;
    }
}
