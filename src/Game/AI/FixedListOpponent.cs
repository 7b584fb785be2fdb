using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Threading;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.AI;

/// <summary>
/// An opponent that never looks across the water. It works down one list, replaces what it loses, and sends its units
/// in small waves with a breather after each.
/// </summary>
public sealed class FixedListOpponent : IManagedDisposable
{
    /// <summary>The player gets a moment to look around.</summary>
    private const float HeadStartInS = 20;

    /// <summary>From the beginning of one building to the next, at the least.</summary>
    private const float BuildingIntervalInS = 40;

    private const float ThinkingTimeInS = 3;
    private const float BreatherInS = 45;

    /// <summary>Boats that have reached a bow shoot down whatever is begun on it, so the player must have time for a turret.</summary>
    private readonly BuildingKey[] _buildOrder =
    [
        Keys.Buildings.DroneStation,
        Keys.Buildings.ShipTurret,
        Keys.Buildings.NavalFactory,
        Keys.Buildings.AirFactory,
        Keys.Buildings.AirTurret,
        Keys.Buildings.Artillery,
        Keys.Buildings.AirTurret,
        Keys.Buildings.ShipTurret,
    ];

    private readonly IBuilding?[] _buildings;
    private readonly ICruiserController _cruiser;
    private readonly IDeferrer _deferrer;
    private bool _isDisposed;

    public FixedListOpponent(ICruiserController cruiser, IDeferrer deferrer)
    {
        _cruiser = cruiser;
        _deferrer = deferrer;
        _buildings = new IBuilding?[_buildOrder.Length];
        _cruiser.BuildingMonitor.BuildingCompleted += OnBuildingCompleted;
        _deferrer.Defer(Think, HeadStartInS);
    }

    public void DisposeManagedState()
    {
        _isDisposed = true;
        _cruiser.BuildingMonitor.BuildingCompleted -= OnBuildingCompleted;
    }

    private static (UnitKey Unit, int Count) FindWave(IFactory factory) =>
        factory.UnitCategory == UnitCategory.Naval ? (Keys.Units.AttackBoat, 2) : (Keys.Units.Bomber, 1);

    private void Think()
    {
        if (_isDisposed)
            return;

        bool isBusy = _cruiser.BuildingMonitor.AliveBuildings.Any(building => building.BuildableState != BuildableState.Completed);
        _deferrer.Defer(Think, !isBusy && TryStartNextBuilding() ? BuildingIntervalInS : ThinkingTimeInS);
    }

    private bool TryStartNextBuilding()
    {
        for (int i = 0; i < _buildOrder.Length; i++)
        {
            IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(_buildOrder[i]);
            if (_buildings[i].IsAlive() || !CanBuild(template.Buildable))
                continue;

            _buildings[i] = _cruiser.ConstructBuilding(template, _cruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification));
            return true;
        }

        return false;
    }

    private bool CanBuild(IBuilding building) =>
        _cruiser.DroneManager.CanSupportDroneConsumer(building.NumOfDronesRequired)
        && _cruiser.SlotAccessor.IsSlotAvailable(building.SlotSpecification);

    private void OnBuildingCompleted(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding is not IFactory factory)
            return;

        (UnitKey unit, int unitsInWave) = FindWave(factory);
        int unitsBuilt = 0;
        factory.UnitCompleted += (_, _) =>
        {
            if (++unitsBuilt % unitsInWave != 0)
                return;

            factory.StopBuildingUnit();
            _deferrer.Defer(StartWave, BreatherInS);
        };
        _deferrer.Defer(StartWave, ThinkingTimeInS);

        void StartWave()
        {
            if (_isDisposed || !factory.IsAlive())
                return;

            // The next wave waits until the last one has had losses.
            if (_cruiser.UnitMonitor.AliveUnits.Count(other => other.Category == factory.UnitCategory) >= unitsInWave)
                _deferrer.Defer(StartWave, ThinkingTimeInS);
            else
                factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(unit));
        }
    }
}
