using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;
using NSubstitute;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>Gives a cruiser every order that there is, in no sensible sequence.</summary>
internal sealed class RandomCaptain(Cruiser cruiser, Cruiser enemy, Random random)
{
    public static IReadOnlyList<UnitKey> FactoryUnits { get; } =
        [.. Keys.Units.AllKeys.Except([Keys.Units.LootBumblebee, Keys.Units.LootChinook, Keys.Units.LootDragonfly, Keys.Units.TreasureShip])];

    /// <summary>Factories come up more often, or there would be few units. A nuke would cut the battle short.</summary>
    public IReadOnlyList<BuildingKey> Buildings { get; init; } =
    [
        .. Keys.Buildings.AllKeys.Except([Keys.Buildings.NukeLauncher]),
        .. Enumerable.Repeat(Keys.Buildings.AirFactory, 6),
        .. Enumerable.Repeat(Keys.Buildings.NavalFactory, 6),
    ];

    private DirectOrders Orders => field ??= TakeCommand();

    public void GiveOrder()
    {
        if (cruiser.IsDestroyed || enemy.IsDestroyed)
            return;

        IBuilding? building = Pick(cruiser.BuildingMonitor.AliveBuildings);
        switch (random.Next(20))
        {
            case < 9:
                Build(PrefabFactory.GetBuildingWrapperPrefab(Pick(Buildings)!));
                break;
            case < 14 when building is IFactory { BuildableState: BuildableState.Completed } factory:
                Command(factory);
                break;
            case < 16 when building is { ToggleDroneConsumerFocusCommand.CanExecute: true }:
                Orders.ToggleDroneFocus(building);
                break;
            case < 18 when building is { RepairCommand.CanExecute: true }:
                Orders.ToggleRepair(building);
                break;
            case 18 when cruiser.IsPlayerCruiser:
                DoubleClick(Pick<ITarget>([cruiser, enemy, .. enemy.BuildingMonitor.AliveBuildings, .. enemy.UnitMonitor.AliveUnits])!);
                break;
            case 19 when random.Next(3) == 0:
                building?.Destroy();
                break;
        }
    }

    private static void DoubleClick(ITarget target)
    {
        ClickHandlerWrapper clicks = target.StageObject.GetRequiredComponent<ClickHandlerWrapper>();
        clicks.OnPointerClick(default);
        clicks.OnPointerClick(default);
    }

    private DirectOrders TakeCommand()
    {
        Loadout everyUnit = new(Keys.Hulls.Trident, [], []);
        foreach (UnitKey unit in FactoryUnits)
            everyUnit.Units.Select(unit);
        DirectOrders orders = new();
        orders.TakeCommand(cruiser, everyUnit, Substitute.For<IUserChosenTargetHelper>());
        return orders;
    }

    private void Build(IBuildableWrapper<IBuilding> template)
    {
        if (Pick(cruiser.SlotAccessor.GetFreeSlots(template.Buildable.SlotSpecification.SlotType)) is Slot slot)
            cruiser.ConstructBuilding(template, slot, ignoreBuildTime: random.Next(3) == 0);
    }

    private void Command(IFactory factory)
    {
        if (factory.UnitWrapper is { } unit && random.Next(2) == 0)
            Orders.ToggleUnit(factory, unit);
        else
            Orders.ToggleUnit(factory, PrefabFactory.GetUnitWrapperPrefab(Pick([.. FactoryUnits.Where(key => key.UnitCategory == factory.UnitCategory)])!));
    }

    private T? Pick<T>(IReadOnlyList<T> items) where T : class => items.Count == 0 ? null : items[random.Next(items.Count)];
}
