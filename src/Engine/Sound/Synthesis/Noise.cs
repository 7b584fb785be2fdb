namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>White noise is random by place, so that a loop finds the same noise again in its next round.</summary>
internal sealed class WhiteNoise(uint seed) : ISource
{
    public void Make(Span<float> piece, int start)
    {
        for (int i = 0; i < piece.Length; i++)
            piece[i] = Randomness.Signed(seed, start + i);
    }
}

/// <summary>Noise that is weaker the higher it is: three followers of different speed, added up.</summary>
internal sealed class PinkNoise(uint seed) : ISource
{
    private float _slow;
    private float _middle;
    private float _fast;

    public void Make(Span<float> piece, int start)
    {
        for (int i = 0; i < piece.Length; i++)
        {
            float white = Randomness.Signed(seed, start + i);
            _slow = 0.99765f * _slow + white * 0.0990460f;
            _middle = 0.96300f * _middle + white * 0.2965164f;
            _fast = 0.57000f * _fast + white * 1.0526913f;
            piece[i] = 0.25f * (_slow + _middle + _fast + white * 0.1848f);
        }
    }
}

/// <summary>Noise that is almost only rumble.</summary>
internal sealed class BrownNoise(uint seed) : ISource
{
    private const float Pull = 0.02f;
    private const float Gain = 4;

    private float _value;

    public void Make(Span<float> piece, int start)
    {
        for (int i = 0; i < piece.Length; i++)
        {
            _value += Pull * (Randomness.Signed(seed, start + i) - _value);
            piece[i] = Gain * _value;
        }
    }
}
