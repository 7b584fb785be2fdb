using Ironwake.Buildables.Buildings;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.PvP.Battle;

/// <summary>What a player has in the menus of this battle, as the other device is told of it.</summary>
public sealed record SentLoadout(string[] Buildings, string[] Units, int[] Variants)
{
    public static SentLoadout Of(Loadout loadout) => new(
        [.. loadout.SelectedBuildings.Values.SelectMany(keys => keys).Select(key => key.PrefabName)],
        [.. loadout.SelectedUnits.Values.SelectMany(keys => keys).Select(key => key.PrefabName)],
        [
            .. PvPStaticPrefabKeys.PvPBuildings.Concat<PrefabKey>(PvPStaticPrefabKeys.PvPUnits)
                .Select(key => loadout.GetSelectedVariantIndex(new PvPPrefabKey(key)))
                .Where(VariantCatalog.Exists),
        ]);

    /// <summary>Keeps only what the online tables hold and the menus have room for.</summary>
    public Loadout ToLoadout(HullKey hull, int bodykit)
    {
        // Any bigger drone station may take the place of a smaller one, in the menus or not.
        Loadout loadout = new(hull, PvPStaticPrefabKeys.PvPBuildings, [], new Dictionary<BuildingCategory, List<BuildingKey>>())
        {
            SelectedBodykit = bodykit,
            SelectedVariants = [.. Variants],
        };

        foreach (BuildingKey key in PvPStaticPrefabKeys.PvPBuildings.Where(key => Buildings.Contains(key.PrefabName)))
            loadout.Buildings.Select(key);
        foreach (UnitKey key in PvPStaticPrefabKeys.PvPUnits.Where(key => Units.Contains(key.PrefabName)))
            loadout.AddUnit(key);
        loadout.ValidateSelectedBuildables();
        loadout.ValidateCosmetics();
        return loadout;
    }
}
