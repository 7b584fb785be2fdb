namespace Ironwake.Engine.Network;

/// <summary>
/// The host's time on a guest, in ticks. It runs evenly and a little behind the newest tick, so that there is a pose
/// on either side of it although messages come in fits.
/// </summary>
internal sealed class PlaybackClock
{
    /// <summary>About 100 ms.</summary>
    private const double Lag = 2;

    /// <summary>Further behind than this, it jumps.</summary>
    private const double LongestLag = 8;

    /// <summary>The share of its error that it makes up for in a frame.</summary>
    private const double Correction = 0.02;

    /// <summary>How many ticks have arrived whole.</summary>
    public int LatestTick { get; private set; }

    public double Now { get; private set; } = -Lag;

    public void CountTick() => LatestTick++;

    public void Advance()
    {
        double next = Now + 1.0 / NetSession.FramesInATick;
        double error = LatestTick - Lag - next;
        Now = Math.Min(next + (error > LongestLag ? error : error * Correction), LatestTick);
    }
}
