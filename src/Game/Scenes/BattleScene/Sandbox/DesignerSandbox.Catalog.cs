using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Fetchers;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Scenes.BattleScene.Sandbox;

// What there is to choose from, and what was chosen.
public static partial class DesignerSandbox
{
    public const int NoChoice = -1;

    private const string ShieldWord = "Shield";

    /// <summary>All buildings, then all units.</summary>
    public static IReadOnlyList<CatalogEntry> Catalog => field ??= BuildCatalog();

    public static int PreferredFriendlyIndex { get; private set; } = NoChoice;

    public static int PreferredEnemyIndex { get; private set; } = NoChoice;

    /// <summary>The first entry's for a key that isn't listed.</summary>
    public static int IndexOf(IPrefabKey? key) =>
        Catalog.Index().FirstOrDefault(entry => entry.Item.Key.PrefabPath == key?.PrefabPath).Index;

    public static void RememberChoice(int friendlyIndex, int enemyIndex) =>
        (PreferredFriendlyIndex, PreferredEnemyIndex) = (friendlyIndex, enemyIndex);

    /// <summary>An enemy that gives the friendly one something to do.</summary>
    public static async Task<IPrefabKey> SuggestEnemy(IPrefabKey friendly)
    {
        if (friendly is UnitKey unit)
            return unit.UnitCategory == UnitCategory.Aircraft ? Keys.Buildings.AirTurret : Keys.Buildings.ShipTurret;

        BuildingFunction function = (await PrefabFactory.GetBuildingWrapperPrefabAsync(friendly)).Buildable.SlotSpecification.BuildingFunction;
        if (function == BuildingFunction.AntiAir)
            return Keys.Units.Fighter;

        bool isShield = function == BuildingFunction.Shield || friendly.PrefabName.Contains(ShieldWord, StringComparison.OrdinalIgnoreCase);
        return isShield ? Keys.Units.Bomber : Keys.Units.AttackBoat;
    }

    private static List<CatalogEntry> BuildCatalog() =>
    [
        .. Keys.Buildings.AllKeys.Select(key => new CatalogEntry(Say("Building", key.BuildingCategory, key.PrefabName), key)),
        .. Keys.Units.AllKeys.Select(key => new CatalogEntry(Say("Unit", key.UnitCategory, key.PrefabName), key)),
    ];
}

/// <summary>A building or unit that the designer can choose.</summary>
public sealed record CatalogEntry(string Label, IPrefabKey Key);
