using Ironwake.Utils;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Construction;

/// <summary>Counts again whenever a unit is ready or lost; one that has only been started counts from then on.</summary>
public sealed class PopulationLimitMonitor : IPopulationLimitMonitor
{
    private readonly ICruiserUnitMonitor _unitMonitor;
    private readonly SettableBroadcastingProperty<bool> _isPopulationLimitReached = new(false);

    public PopulationLimitMonitor(ICruiserUnitMonitor unitMonitor)
    {
        _unitMonitor = unitMonitor;
        IsPopulationLimitReached = new BroadcastingProperty<bool>(_isPopulationLimitReached);
        _unitMonitor.UnitCompleted += (_, _) => CountUnits();
        _unitMonitor.UnitDestroyed += (_, _) => CountUnits();
    }

    public IBroadcastingProperty<bool> IsPopulationLimitReached { get; }

    private void CountUnits() =>
        _isPopulationLimitReached.Value = _unitMonitor.AliveUnits.Count >= Constants.POPULATION_LIMIT;
}
