namespace Ironwake.Engine;

/// <summary>
/// Turns the real time that passes into whole frames of <see cref="Clock.FrameLength"/>. A short hiccup is made up
/// for; of a longer one the rest is lost, so that the game never races after it.
/// </summary>
public sealed class FramePacer
{
    /// <summary>How many frames a single call may ask for.</summary>
    public const int MostFramesAtOnce = 4;

    // A screen that shows 60 pictures a second never does so exactly on time. A frame may begin this much early, or
    // every few seconds a picture would show no frame and the next one two.
    private const double Tolerance = Clock.FrameLength / 4;

    private double _debt;

    /// <summary>Seconds until the next frame is due; negative when it is late.</summary>
    public double TimeToNextFrame => Clock.FrameLength - _debt;

    /// <summary>Counts time that has passed and says how many frames to run for it.</summary>
    /// <param name="lost">Seconds that no frame will make up for.</param>
    public int Take(double seconds, out double lost)
    {
        _debt += seconds;
        int frames = (int)((_debt + Tolerance) / Clock.FrameLength);
        lost = 0;
        if (frames > MostFramesAtOnce)
        {
            frames = MostFramesAtOnce;
            lost = _debt - frames * Clock.FrameLength;
            _debt -= lost;
        }

        _debt -= frames * Clock.FrameLength;
        return frames;
    }
}
