namespace Ironwake.Engine.Tests;

/// <summary>Counts what a piece of work allocates.</summary>
internal static class Garbage
{
    private const int Rounds = 3;

    /// <summary>
    /// The least of a few rounds, in bytes. The runtime now and then books something of its own to the thread; what the
    /// work allocates shows in every round.
    /// </summary>
    public static long Of(Action work)
    {
        long least = long.MaxValue;
        for (int i = 0; i < Rounds; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
