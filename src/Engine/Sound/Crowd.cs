namespace Ironwake.Engine.Sound;

/// <summary>
/// Thins out the starts of one clip. When a fleet explodes in a single frame, its equal sounds would add up to one
/// far too loud one; three in a row are as many as an ear can count.
/// </summary>
internal struct Crowd
{
    private const double MomentInS = 0.05;
    private const int Most = 3;
    private const float SpreadInS = 0.15f;

    private double _since;
    private int _count;

    /// <summary>How many seconds a start that is due now has to wait; nothing if it is one too many.</summary>
    public float? Admit(double now)
    {
        if (now - _since >= MomentInS)
            (_since, _count) = (now, 0);
        return _count < Most ? _count++ * SpreadInS / (Most - 1) : null;
    }
}
