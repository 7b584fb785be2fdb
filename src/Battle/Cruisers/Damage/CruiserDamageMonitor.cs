using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Damage;

/// <inheritdoc cref="ICruiserDamageMonitor"/>
public sealed class CruiserDamageMonitor : ICruiserDamageMonitor, IManagedDisposable
{
    private readonly ICruiser _cruiser;

    public CruiserDamageMonitor(ICruiser cruiser)
    {
        _cruiser = cruiser;
        _cruiser.Damaged += OnDamaged;
        _cruiser.BuildingMonitor.BuildingStarted += OnBuildingStarted;
        _cruiser.BuildingMonitor.BuildingDestroyed += OnBuildingDestroyed;
    }

    public event EventHandler? CruiserOrBuildingDamaged;

    public void DisposeManagedState()
    {
        _cruiser.Damaged -= OnDamaged;
        _cruiser.BuildingMonitor.BuildingStarted -= OnBuildingStarted;
        _cruiser.BuildingMonitor.BuildingDestroyed -= OnBuildingDestroyed;
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e) => e.StartedBuilding.Damaged += OnDamaged;

    private void OnBuildingDestroyed(object? sender, BuildingDestroyedEventArgs e) => e.DestroyedBuilding.Damaged -= OnDamaged;

    private void OnDamaged(object? sender, DamagedEventArgs e) => CruiserOrBuildingDamaged?.Invoke(this, EventArgs.Empty);
}
