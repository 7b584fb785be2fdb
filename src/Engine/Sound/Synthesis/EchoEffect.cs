/*
 * Adds echoes to a recording in place, through one ring per side that is as long as the delay.
 * What a ring gives back is dulled and fed into the other ring, so answers change sides. Rings,
 * followers and place outlast a call, so a loop's end can be sent through first.
 */
namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Answers that come back from one side and then the other, duller each time.</summary>
internal sealed class EchoEffect(Echo echo) : IEffect
{
    private readonly float[] _left = new float[Math.Max(1, (int)(echo.Delay * SoundMixer.SampleRate))];
    private readonly float[] _right = new float[Math.Max(1, (int)(echo.Delay * SoundMixer.SampleRate))];
    private readonly float _volume = Decibels.ToGain(echo.Volume);
    private readonly float _damping = LowPassShare.For(echo.LowPass);
    private float _dullLeft;
    private float _dullRight;
    private int _place;

    public void Apply(Recording recording)
    {
        for (int i = 0; i < recording.Length; i++)
        {
            float left = _left[_place];
            float right = _right[_place];
            _dullLeft += _damping * (left - _dullLeft);
            _dullRight += _damping * (right - _dullRight);

            _left[_place] = recording.Left[i] + _dullRight * echo.Feedback;
            // With equal input both rings would hold the same and nothing would seem to change
            // sides; 0.6 keeps them apart.
            _right[_place] = recording.Right[i] * 0.6f + _dullLeft * echo.Feedback;
            recording.Left[i] += _dullLeft * _volume;
            recording.Right[i] += _dullRight * _volume;
            if (++_place == _left.Length)
                _place = 0;
        }
    }
}
