/*
 * Listens to one cruiser's building and unit monitors and plays a warning sound when an Ultra is
 * started. It does not check whose cruiser it is, so the caller must pass the enemy's.
 */
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Construction;

/// <summary>Warns the player when the enemy begins to build an Ultra.</summary>
public sealed class UltrasConstructionMonitor : IManagedDisposable
{
    private readonly ICruiserBuildingMonitor _cruiserBuildingMonitor;
    private readonly ICruiserUnitMonitor _cruiserUnitMonitor;
    private readonly IPrioritisedSoundPlayer _soundPlayer;
    private readonly IDebouncer _debouncer;

    /// <summary>
    /// The cruiser must already have both of its monitors, since they are read and subscribed to
    /// here.
    /// </summary>
    public UltrasConstructionMonitor(ICruiserController cruiser, IPrioritisedSoundPlayer soundPlayer, IDebouncer debouncer)
    {
        _cruiserBuildingMonitor = cruiser.BuildingMonitor;
        _cruiserUnitMonitor = cruiser.UnitMonitor;
        _soundPlayer = soundPlayer;
        _debouncer = debouncer;
        _cruiserBuildingMonitor.BuildingStarted += OnBuildingStarted;
        _cruiserUnitMonitor.UnitStarted += OnUnitStarted;
    }

    public void DisposeManagedState()
    {
        _cruiserBuildingMonitor.BuildingStarted -= OnBuildingStarted;
        _cruiserUnitMonitor.UnitStarted -= OnUnitStarted;
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        // Buildings are recognised by their category, units by a flag of their own.
        if (e.StartedBuilding.Category == BuildingCategory.Ultra)
            Warn();
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e)
    {
        if (e.StartedUnit.IsUltra)
            Warn();
    }

    /// <summary>
    /// Buildings and units share one debouncer, so an Ultra of one kind can hold back the warning
    /// for the other.
    /// </summary>
    private void Warn() => _debouncer.Debounce(() => _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.EnemyStartedUltra));
}
