namespace Ironwake.Utils.Threading;

/// <summary>The two deferrers of a battle.</summary>
public sealed class DeferrerProvider(IDeferrer deferrer, IDeferrer realTimeDeferrer)
{
    /// <summary>Waits in game time.</summary>
    public IDeferrer Deferrer { get; } = deferrer;

    public IDeferrer RealTimeDeferrer { get; } = realTimeDeferrer;
}
