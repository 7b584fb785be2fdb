using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers.Orders;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys.Buildings;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>Follows a plan and answers what the enemy sends, at a human pace and by a player's orders alone.</summary>
internal sealed class Captain(Plan plan, Cruiser cruiser, Cruiser enemy)
{
    private const float ProgressWorthHitting = 0.25f;

    private static readonly BuildingKey[] AntiAir = [SamSite, AirTurret];
    private static readonly BuildingKey[] AntiShip = [Mortar, ShipTurret];

    private readonly Loadout _loadout = DataProvider.GameModel.PlayerLoadout;
    private IBuilding? _target;
    private bool _hasBeenHit;

    public static IEnumerable<BuildingKey> Defences => [.. AntiAir, .. AntiShip];

    private static IPlayerOrders Orders => FactoryProvider.Orders;

    private IReadOnlyList<IBuilding> OwnBuildings => cruiser.BuildingMonitor.AliveBuildings;

    public void Think()
    {
        _hasBeenHit |= !cruiser.IsFullHealth || OwnBuildings.Any(building => IsCompleted(building) && building.Health < building.MaxHealth);
        foreach (IFactory factory in OwnBuildings.OfType<IFactory>().Where(IsCompleted).ToList())
            KeepBusy(factory);

        IBuilding? site = OwnBuildings.LastOrDefault(building => !IsCompleted(building) && CanAfford(building));
        if (site?.Category != BuildingCategory.Defence)
            site = Begin(FindDefences()) ?? site;

        site ??= Begin(plan.Steps);
        if (site is not null)
            SendDrones(site);

        Aim();
    }

    private static bool IsCompleted(IBuildable buildable) => buildable.BuildableState == BuildableState.Completed;

    private bool CanAfford(IBuildable buildable) => buildable.NumOfDronesRequired <= cruiser.Status.NumOfDrones.Value;

    /// <summary>A turret for each kind of factory that the enemy has, and a second one against its first raider.</summary>
    private IEnumerable<BuildingKey[]> FindDefences() => Enumerable.Repeat(AntiShip, CountTurretsAgainst(UnitCategory.Naval))
        .Concat(Enumerable.Repeat(AntiAir, CountTurretsAgainst(UnitCategory.Aircraft)));

    private int CountTurretsAgainst(UnitCategory category)
    {
        if (enemy.UnitMonitor.AliveUnits.Any(unit => unit.Category == category))
            return plan.IsNovice && !_hasBeenHit ? 1 : 2;
        return enemy.BuildingMonitor.AliveBuildings.OfType<IFactory>().Any(factory => factory.UnitCategory == category) ? 1 : 0;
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
                if (!CanAfford(template.Buildable) || Helper.FindSlot(cruiser, key) is not { } slot)
                    continue;

                Orders.PlaceBuilding(slot, template);
                return slot.Building.Value;
            }
        }

        return null;
    }

    /// <summary>A building gets every drone. A novice only starts what waits.</summary>
    private void SendDrones(IBuilding site)
    {
        if (site.DroneConsumer!.NumOfDrones < (plan.IsNovice ? site.NumOfDronesRequired : cruiser.Status.NumOfDrones.Value))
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
