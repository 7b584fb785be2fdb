using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;

namespace Ironwake.Data.Static;

/// <summary>What there is in an online battle. Explosions, wrecks, projectiles and drones are all those of a lone one.</summary>
public static class PvPStaticPrefabKeys
{
    private static readonly UnitKey[] LoneUnits =
    [
        StaticPrefabKeys.Units.LootBumblebee,
        StaticPrefabKeys.Units.LootChinook,
        StaticPrefabKeys.Units.LootDragonfly,
        StaticPrefabKeys.Units.TreasureShip,
        StaticPrefabKeys.Units.TeslaTurtle,
    ];

    private static readonly HullType[] LoneHulls =
        [HullType.None, HullType.ManOfWarBoss, HullType.DerivozaBoss, HullType.LV037October, HullType.EvenNewerSouthWales];

    public static IReadOnlyList<BuildingKey> PvPBuildings => StaticPrefabKeys.Buildings.AllKeys;

    /// <summary>Those that come from a pool. Satellites are known by their launchers.</summary>
    public static IReadOnlyList<UnitKey> PvPUnits { get; } = [.. StaticPrefabKeys.Units.AllKeys.Except(LoneUnits)];

    /// <summary>By name, for some levels have a version of their own of an ordinary hull.</summary>
    public static IReadOnlyDictionary<HullType, HullKey> HullKeyByType { get; } =
        Enum.GetValues<HullType>().Except(LoneHulls).ToDictionary(type => type, type => StaticPrefabKeys.Hulls.Table[type.ToString()]);

    /// <summary>The Trident for a hull that can't fight online.</summary>
    public static HullKey HullKeyFromType(HullType hullType)
    {
        if (HullKeyByType.TryGetValue(hullType, out HullKey? key))
            return key;

        Log.Error($"Tried to load PvP cruiser prefab for {hullType}, this is not available.");
        return StaticPrefabKeys.Hulls.Trident;
    }
}
