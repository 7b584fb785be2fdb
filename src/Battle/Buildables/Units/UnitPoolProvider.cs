using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils.BattleScene;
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
