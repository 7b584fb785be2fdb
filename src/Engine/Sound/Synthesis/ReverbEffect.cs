namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A room: eight delays of unlike length that feed one another. Low tones stay out, or it would boom.</summary>
internal sealed class ReverbEffect : IEffect
{
    private const int LineCount = 8;
    private const float LowestTone = 140;

    // Prime lengths, so that no two delays ever fall into step.
    private static readonly int[] Lengths = [1423, 1637, 1811, 2039, 2269, 2503, 2819, 3169];

    private readonly float[][] _lines = [.. Lengths.Select(length => new float[length])];
    private readonly int[] _places = new int[LineCount];
    private readonly float[] _feedbacks;
    private readonly float[] _dulls = new float[LineCount];
    private readonly float _volume;
    private readonly float _damping;
    private readonly float _lowDamping = LowPassShare.For(LowestTone);
    private float _lowLeft;
    private float _lowRight;

    public ReverbEffect(Reverb reverb)
    {
        _volume = Decibels.ToGain(reverb.Volume);
        _damping = LowPassShare.For(reverb.LowPass);
        _feedbacks = [.. Lengths.Select(length => MathF.Pow(0.001f, length / (reverb.Length * SoundMixer.SampleRate)))];
    }

    public void Apply(Recording recording)
    {
        Span<float> outputs = stackalloc float[LineCount];
        for (int i = 0; i < recording.Length; i++)
        {
            _lowLeft += _lowDamping * (recording.Left[i] - _lowLeft);
            _lowRight += _lowDamping * (recording.Right[i] - _lowRight);
            float left = recording.Left[i] - _lowLeft;
            float right = recording.Right[i] - _lowRight;

            float sum = 0;
            for (int line = 0; line < LineCount; line++)
            {
                float output = _lines[line][_places[line]];
                _dulls[line] += _damping * (output - _dulls[line]);
                outputs[line] = _dulls[line] * _feedbacks[line];
                sum += outputs[line];
            }

            sum *= 2f / LineCount;
            for (int line = 0; line < LineCount; line++)
            {
                _lines[line][_places[line]] = outputs[line] - sum + ((line & 1) == 0 ? left : right);
                if (++_places[line] == Lengths[line])
                    _places[line] = 0;
            }

            recording.Left[i] += _volume * (outputs[0] - outputs[2] + outputs[4] - outputs[6]);
            recording.Right[i] += _volume * (outputs[1] - outputs[3] + outputs[5] - outputs[7]);
        }
    }
}
