using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers.Orders;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys.Buildings;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>Follows a plan and answers what the enemy sends, at a human pace and by a player's orders alone.</summary>
internal sealed class Captain(Plan plan, Cruiser cruiser, Cruiser enemy)
{
    /// <summary>Where one turret was shot down half built, the next would be too.</summary>
    private const float PauseAfterLostTurretInS = 20;

    /// <summary>Raiders are weighed by the drones that it takes to build them.</summary>
    private const int RaidersWeightPerTurret = 5;

    private const float ProgressWorthHitting = 0.25f;
    private const int MostTurretsOfAKind = 2;

    private static readonly BuildingKey[] AntiAir = [SamSite, AirTurret];
    private static readonly BuildingKey[] AntiShip = [Mortar, ShipTurret];
    private static readonly BuildingKey[] AntiRocket = [TeslaCoil];

    private readonly Loadout _loadout = DataProvider.GameModel.PlayerLoadout;
    private IBuilding? _site;
    private IBuilding? _target;
    private float _nextTurretInS;
    private bool _hasBeenHit;

    public static IEnumerable<BuildingKey> Defences => [.. AntiAir, .. AntiShip, .. AntiRocket];

    private static IPlayerOrders Orders => FactoryProvider.Orders;

    private IReadOnlyList<IBuilding> OwnBuildings => cruiser.BuildingMonitor.AliveBuildings;

    public void Think()
    {
        _hasBeenHit |= !cruiser.IsFullHealth || OwnBuildings.Any(building => IsCompleted(building) && building.Health < building.MaxHealth);
        foreach (IFactory factory in OwnBuildings.OfType<IFactory>().Where(IsCompleted).ToList())
            KeepBusy(factory);

        if (_site is { IsDestroyed: true, Category: BuildingCategory.Defence })
            _nextTurretInS = GameHost.Current.Clock.Time + PauseAfterLostTurretInS;

        _site = OwnBuildings.LastOrDefault(building => !IsCompleted(building) && CanAfford(building));
        if (_site?.Category != BuildingCategory.Defence && GameHost.Current.Clock.Time >= _nextTurretInS)
            _site = Begin(FindDefences()) ?? _site;

        _site ??= Begin(plan.Steps);
        if (_site is not null)
            SendDrones(_site);

        Aim();
    }

    private static bool IsCompleted(IBuildable buildable) => buildable.BuildableState == BuildableState.Completed;

    private bool CanAfford(IBuildable buildable) => buildable.NumOfDronesRequired <= cruiser.Status.NumOfDrones.Value;

    /// <summary>
    /// A turret for each kind of factory or raider that the enemy has, and more as the raiders multiply. Rockets get a coil.
    /// </summary>
    private IEnumerable<BuildingKey[]> FindDefences() => Enumerable.Repeat(AntiShip, CountTurretsAgainst(UnitCategory.Naval))
        .Concat(Enumerable.Repeat(AntiAir, CountTurretsAgainst(UnitCategory.Aircraft)))
        .Concat(Enumerable.Repeat(AntiRocket, AreRocketsComing() ? 1 : 0));

    private bool AreRocketsComing() =>
        !plan.IsNovice
        && (enemy.BuildingMonitor.AliveBuildings.Any(building => building.PrefabName == RocketLauncher.PrefabName)
            || enemy.UnitMonitor.AliveUnits.Any(unit => unit.PrefabName == Units.Destroyer.PrefabName));

    private int CountTurretsAgainst(UnitCategory category)
    {
        List<IUnit> raiders = [.. enemy.UnitMonitor.AliveUnits.Where(unit => unit.Category == category)];
        bool areMoreComing = enemy.BuildingMonitor.AliveBuildings.OfType<IFactory>().Any(factory => factory.UnitCategory == category);
        if (raiders.Count == 0 && !areMoreComing)
            return 0;

        int weight = raiders.Sum(unit => unit.NumOfDronesRequired);
        return plan.IsNovice && !_hasBeenHit ? 1 : Math.Min(MostTurretsOfAKind, 1 + weight / RaidersWeightPerTurret);
    }

    /// <summary>Places the building of the first step that has none and can have one.</summary>
    private IBuilding? Begin(IEnumerable<BuildingKey[]> steps)
    {
        List<IBuilding> standing = [.. OwnBuildings];
        foreach (BuildingKey[] step in steps)
        {
            if (standing.Find(building => step.Any(key => key.PrefabName == building.PrefabName)) is { } done)
            {
                standing.Remove(done);
                continue;
            }

            foreach (BuildingKey key in step.Where(_loadout.Buildings.IsSelected))
            {
                IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(key);
                if (!CanAfford(template.Buildable) || FindSlot(template.Buildable.SlotSpecification) is not { } slot)
                    continue;

                Orders.PlaceBuilding(slot, template);
                return slot.Building.Value;
            }
        }

        return null;
    }

    private Slot? FindSlot(ISlotSpecification specification) => cruiser.SlotAccessor.IsSlotAvailable(specification)
        ? cruiser.SlotAccessor.GetFreeSlot(specification)
        : cruiser.SlotAccessor.GetFreeSlots(specification.SlotType).FirstOrDefault();

    /// <summary>
    /// A building gets every drone, unless it is so dear that the factories would stand still for minutes. A novice only
    /// starts what waits.
    /// </summary>
    private void SendDrones(IBuilding site)
    {
        bool isShared = plan.IsNovice || site.Category == BuildingCategory.Offence && OwnBuildings.Any(building => building is IFactory { UnitWrapper: not null });
        if (site.DroneConsumer!.NumOfDrones < (isShared ? site.NumOfDronesRequired : cruiser.Status.NumOfDrones.Value))
            Orders.ToggleDroneFocus(site);
    }

    /// <summary>The guns take the enemy's worst weapon first, once it is worth hitting.</summary>
    private void Aim()
    {
        IBuilding? worst = enemy.BuildingMonitor.AliveBuildings
            .Where(building => building.Category is BuildingCategory.Offence or BuildingCategory.Ultra)
            .Where(building => building.BuildProgress > ProgressWorthHitting)
            .MaxBy(building => building.CostInDroneS);
        if (!plan.ChoosesTargets || worst is null || worst == _target)
            return;

        _target = worst;
        Orders.ToggleTarget(worst);
    }

    private void KeepBusy(IFactory factory)
    {
        IBuildableWrapper<IUnit>? unit = _loadout.GetUnitKeys(factory.UnitCategory)
            .Select(PrefabFactory.GetUnitWrapperPrefab)
            .FirstOrDefault(template => CanAfford(template.Buildable));
        if (unit is not null && unit != factory.UnitWrapper)
            Orders.ToggleUnit(factory, unit);
    }
}
