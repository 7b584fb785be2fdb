using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>The shop between the rounds of a Gauntlet run.</summary>
public static class GauntletShopSystem
{
    /// <summary>A hull's full health; one that the catalogue lacks has as much as a run starts with.</summary>
    public static int GetHullMaxHp(HullKey? hull)
    {
        DisplayCatalogProvider.EnsureLoaded();
        return DisplayCatalogProvider.GetHull(hull?.PrefabPath) is { MaxHealth: >= 1 } entry
            ? (int)entry.MaxHealth
            : GauntletConstants.StartingHullMaxHp;
    }
}
