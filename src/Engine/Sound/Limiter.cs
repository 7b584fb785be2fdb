namespace Ironwake.Engine.Sound;

/// <summary>
/// Keeps a broadside of forty guns from clipping: turns the whole mix down for a moment. It hears the mix a piece
/// before it is played, so that the volume is down when the peak comes.
/// </summary>
internal sealed class Limiter
{
    private const int PieceLength = 64;
    private const float Ceiling = 0.8f;
    private const float Release = 0.01f;

    private readonly float[] _waiting = new float[PieceLength * 2];
    private int _place;
    private float _gain = 1;
    private float _allowedLast = 1;

    public void Apply(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            int length = Math.Min(PieceLength * 2, stereo.Length);
            ApplyPiece(stereo[..length]);
            stereo = stereo[length..];
        }
    }

    private void ApplyPiece(Span<float> piece)
    {
        float peak = 0;
        foreach (float sample in piece)
            peak = MathF.Max(peak, MathF.Abs(sample));

        // What is played now came in with the last piece.
        float allowedNext = peak > Ceiling ? Ceiling / peak : 1;
        float allowed = MathF.Min(allowedNext, _allowedLast);
        float gain = allowed < _gain ? allowed : _gain + (allowed - _gain) * Release;
        float step = (gain - _gain) / piece.Length;
        for (int i = 0; i < piece.Length; i++)
        {
            (piece[i], _waiting[_place]) = (Soften(_waiting[_place] * (_gain + step * i)), piece[i]);
            if (++_place == _waiting.Length)
                _place = 0;
        }

        _allowedLast = allowedNext;
        _gain = gain > 0.9999f ? 1 : gain;
    }

    /// <summary>Bends what is still above the ceiling, so that it never passes 1.</summary>
    private static float Soften(float sample)
    {
        float excess = MathF.Abs(sample) - Ceiling;
        if (excess <= 0)
            return sample;
        const float Room = 1 - Ceiling;
        return MathF.CopySign(Ceiling + Room * excess / (excess + Room), sample);
    }
}
