using Ironwake.Utils.Properties;

namespace Ironwake.UI.Music;

/// <summary>Says whether there is any danger, from the first of several until the end of the last.</summary>
public sealed class DangerMonitorSummariser
{
    private readonly SettableBroadcastingProperty<bool> _isInDanger = new(false);
    private int _activeDangers;

    public DangerMonitorSummariser(IDangerMonitor dangerMonitor)
    {
        IsInDanger = new BroadcastingProperty<bool>(_isInDanger);
        dangerMonitor.DangerStart += (_, _) => SetActiveDangers(_activeDangers + 1);

        // A danger that began unreported, when a cruiser had sunk already, may still end.
        dangerMonitor.DangerEnd += (_, _) => SetActiveDangers(Math.Max(0, _activeDangers - 1));
    }

    public IBroadcastingProperty<bool> IsInDanger { get; }

    private void SetActiveDangers(int count)
    {
        _activeDangers = count;
        _isInDanger.Value = count > 0;
    }
}
