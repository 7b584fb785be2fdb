using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Units;

/// <summary>The pools of a battle's units: one for each kind that factories build. Both sides take from the same ones.</summary>
public sealed class UnitPoolProvider
{
    private const int INITIAL_UNIT_CAPACITY = 1;

    /// <summary>These come by themselves, once in a while.</summary>
    private static readonly IReadOnlyList<UnitKey> KeysWithoutFactory =
    [
        StaticPrefabKeys.Units.LootBumblebee,
        StaticPrefabKeys.Units.LootChinook,
        StaticPrefabKeys.Units.LootDragonfly,
        StaticPrefabKeys.Units.TreasureShip,
    ];

    private readonly Dictionary<string, Pool<Unit, BuildableActivationArgs>> _pools = StaticPrefabKeys.Units.AllKeys
        .Except(KeysWithoutFactory)
        .ToDictionary(key => key.PrefabName, key => new Pool<Unit, BuildableActivationArgs>(() => CreateUnit(key)));

    /// <summary>By the name of the kind's template.</summary>
    public IReadOnlyDictionary<string, Pool<Unit, BuildableActivationArgs>> Pools => _pools;

    /// <summary>Makes a unit of every kind in advance.</summary>
    public void SetInitialCapacity()
    {
        foreach (Pool<Unit, BuildableActivationArgs> pool in _pools.Values)
            pool.AddCapacity(INITIAL_UNIT_CAPACITY);
    }

    /// <param name="unit">Any unit of the kind, also its template.</param>
    public Pool<Unit, BuildableActivationArgs> GetPool(IUnit unit) =>
        _pools.TryGetValue(unit.PrefabName, out Pool<Unit, BuildableActivationArgs>? pool)
            ? pool
            : throw new ArgumentException(DescribeUnsupported(unit), nameof(unit));

    private static string DescribeUnsupported(IUnit unit) => unit.Category switch
    {
        UnitCategory.Naval => $"Unsupported ship: {unit.PrefabName}",
        UnitCategory.Aircraft => $"Unsupported aircraft: {unit.PrefabName}",
        _ => $"Unsupported unit category: {unit.Category}",
    };

    private static Unit CreateUnit(UnitKey key) => (Unit)PrefabFactory.CreateUnit(PrefabFactory.GetUnitWrapperPrefab(key));
}

/// <summary>Units that come from no factory.</summary>
public static class ReadyUnits
{
    /// <summary>Puts a complete unit into the battle, which fights for the cruiser and is counted among its own.</summary>
    /// <param name="template">Of a kind that factories build too.</param>
    public static Unit Launch(IUnit template, Vector2 position, Cruiser cruiser) =>
        LaunchCopy(FactoryProvider.UnitPools.GetPool(template).TakeItem(), position, cruiser);

    /// <summary>The same for a unit that has been made already, because its kind has no pool.</summary>
    public static Unit LaunchCopy(Unit unit, Vector2 position, Cruiser cruiser)
    {
        // Aircraft plan their route from where they are activated.
        unit.Rotation = cruiser.Rotation;
        unit.Position = position;
        CruiserSpecificFactories factories = cruiser.CruiserSpecificFactories;
        unit.Activate(new BuildableActivationArgs(cruiser, factories.EnemyCruiser, factories));

        // The same cost for a single drone, which every cruiser has. It is needed for no time at all.
        int numOfDrones = unit.NumOfDronesRequired;
        unit.NumOfDronesRequired = 1;
        unit.BuildTimeInS *= numOfDrones;
        unit.StartConstruction();
        cruiser.UnitMonitor.RegisterExternalUnit(unit);
        unit.FinishConstruction();
        unit.NumOfDronesRequired = numOfDrones;
        unit.BuildTimeInS /= numOfDrones;
        return unit;
    }
}
