using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Utils.Properties;
using Ironwake.Utils.Threading;

namespace Ironwake.UI.Music;

/// <summary>
/// A new offensive or ultra building and a new ultra unit are a danger for a minute, a badly damaged cruiser until it is
/// repaired. It makes no difference whose they are. Lives as long as the battle.
/// </summary>
public sealed class DangerMonitor : IDangerMonitor
{
    private const float DANGER_LIFETIME_IN_S = 60;

    private readonly IDeferrer _timeScaleDeferrer;
    private readonly ICruiserController _playerCruiser;
    private readonly ICruiserController _enemyCruiser;

    public DangerMonitor(
        IDeferrer timeScaleDeferrer,
        ICruiserController playerCruiser,
        ICruiserController enemyCruiser,
        HealthThresholdMonitor playerHealthMonitor,
        HealthThresholdMonitor enemyHealthMonitor)
    {
        _timeScaleDeferrer = timeScaleDeferrer;
        _playerCruiser = playerCruiser;
        _enemyCruiser = enemyCruiser;
        Watch(playerCruiser, playerHealthMonitor);
        Watch(enemyCruiser, enemyHealthMonitor);
    }

    public event EventHandler? DangerStart;

    public event EventHandler? DangerEnd;

    private void Watch(ICruiserController cruiser, HealthThresholdMonitor healthMonitor)
    {
        cruiser.BuildingMonitor.BuildingCompleted += OnBuildingCompleted;
        cruiser.UnitMonitor.UnitCompleted += OnUnitCompleted;
        healthMonitor.DroppedBelowThreshold += OnDroppedBelowThreshold;
        healthMonitor.RoseAboveThreshold += (_, _) => EndDanger();
    }

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding.Category is BuildingCategory.Offence or BuildingCategory.Ultra)
            StartTimedDanger();
    }

    private void OnUnitCompleted(object? sender, UnitCompletedEventArgs e)
    {
        if (e.CompletedUnit.IsUltra)
            StartTimedDanger();
    }

    private void OnDroppedBelowThreshold(object? sender, EventArgs e)
    {
        if (_playerCruiser.IsAlive && _enemyCruiser.IsAlive)
            StartDanger();
    }

    private void StartTimedDanger()
    {
        StartDanger();
        _timeScaleDeferrer.Defer(EndDanger, DANGER_LIFETIME_IN_S);
    }

    private void StartDanger() => DangerStart?.Invoke(this, EventArgs.Empty);

    private void EndDanger() => DangerEnd?.Invoke(this, EventArgs.Empty);
}

/// <summary>Reports what makes a battle dangerous. Dangers may overlap; each start has its end.</summary>
public interface IDangerMonitor
{
    event EventHandler? DangerStart;

    event EventHandler? DangerEnd;
}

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
