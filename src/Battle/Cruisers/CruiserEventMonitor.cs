using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;

namespace Ironwake.Cruisers;

/// <summary>Tells the player of attacks on the cruiser and of heavy damage.</summary>
public sealed class CruiserEventMonitor : IManagedDisposable
{
    private readonly HealthThresholdMonitor _cruiserHealthThresholdMonitor;
    private readonly CruiserDamageMonitor _cruiserDamageMonitor;
    private readonly IPrioritisedSoundPlayer _soundPlayer;
    private readonly IDebouncer _damagedDebouncer;
    private readonly Action _announceAttack;

    public CruiserEventMonitor(
        HealthThresholdMonitor cruiserHealthThresholdMonitor,
        CruiserDamageMonitor cruiserDamageMonitor,
        IPrioritisedSoundPlayer soundPlayer,
        IDebouncer damagedDebouncer)
    {
        _cruiserHealthThresholdMonitor = cruiserHealthThresholdMonitor;
        _cruiserDamageMonitor = cruiserDamageMonitor;
        _soundPlayer = soundPlayer;
        _damagedDebouncer = damagedDebouncer;
        _announceAttack = () => soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Cruiser.UnderAttack);
        _cruiserHealthThresholdMonitor.DroppedBelowThreshold += OnDroppedBelowThreshold;
        _cruiserDamageMonitor.CruiserOrBuildingDamaged += OnCruiserOrBuildingDamaged;
    }

    public void DisposeManagedState()
    {
        _cruiserHealthThresholdMonitor.DroppedBelowThreshold -= OnDroppedBelowThreshold;
        _cruiserDamageMonitor.CruiserOrBuildingDamaged -= OnCruiserOrBuildingDamaged;
    }

    private void OnDroppedBelowThreshold(object? sender, EventArgs e) =>
        _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Cruiser.SignificantlyDamaged);

    private void OnCruiserOrBuildingDamaged(object? sender, EventArgs e) => _damagedDebouncer.Debounce(_announceAttack);
}

/// <summary>Reports every hit on a cruiser and on what stands on it.</summary>
public sealed class CruiserDamageMonitor : IManagedDisposable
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
