using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Utils.Fetchers;

// Loads of what the player is likely to need soon.
public static partial class PrefabFactory
{
    /// <summary>Loads the buildings and units that the player's menus in battle hold.</summary>
    public static Task WarmupLoadoutSelectionBuildablesAsync(GameModel game) =>
        LoadBuildingsAndUnitsAsync(
            game.PlayerLoadout.SelectedBuildings.Values.SelectMany(keys => keys),
            game.PlayerLoadout.SelectedUnits.Values.SelectMany(keys => keys));

    /// <summary>The same for a caller that needn't wait. Repeated calls share the loads.</summary>
    public static Task StartLoadoutWarmupInBackground(GameModel game)
    {
        Task warmup = WarmupLoadoutSelectionBuildablesAsync(game);
        warmup.Forget("Loading the loadout's buildings and units");
        return warmup;
    }

    /// <summary>Loads all that the player has unlocked.</summary>
    public static Task WarmupLoadoutBuildingsAndUnitsAsync(GameModel game) =>
        LoadBuildingsAndUnitsAsync(game.UnlockedBuildings, game.UnlockedUnits);

    /// <summary>Loads the first few of them.</summary>
    public static Task WarmupLoadoutBuildingsAndUnitsFirstBatchAsync(GameModel game, int maxBuildings, int maxUnits) =>
        LoadBuildingsAndUnitsAsync(game.UnlockedBuildings.Take(maxBuildings), game.UnlockedUnits.Take(maxUnits));

    /// <summary>Loads the skin and the variants of a loadout.</summary>
    public static Task WarmupLoadoutSelectionPrefabsAsync(Loadout loadout)
    {
        List<Task> loads = [];
        foreach (int variant in loadout.SelectedVariants.Where(VariantCatalog.IsSelectable).Distinct())
            loads.Add(GetVariantAsync(StaticPrefabKeys.Variants.GetVariantKey(variant)));

        int bodykit = loadout.SelectedBodykit;
        if (bodykit >= 0 && bodykit < StaticData.Bodykits.Count)
            loads.Add(GetBodykitAsync(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykit)));
        return Task.WhenAll(loads);
    }

    /// <summary>There is nothing to wait for: the display catalogue holds what variants change.</summary>
    public static Task WarmupAllVariantsAsync() => Task.CompletedTask;

    private static Task LoadBuildingsAndUnitsAsync(IEnumerable<BuildingKey> buildings, IEnumerable<UnitKey> units) =>
        Task.WhenAll([.. buildings.Select(GetBuildingWrapperPrefabAsync), .. units.Select(GetUnitWrapperPrefabAsync)]);
}
