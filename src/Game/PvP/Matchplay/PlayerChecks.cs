using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;

namespace Ironwake.PvP.Matchplay;

/// <summary>What another device may claim about a player. Nothing else reaches a template's name or an index.</summary>
public static class PlayerChecks
{
    public static bool IsHull(HullType hull) =>
        hull is not (HullType.ManOfWarBoss or HullType.DerivozaBoss) && StaticPrefabKeys.Hulls.GetFirstKeyForHullType(hull) is not null;

    /// <summary>Whether it may fight in a public match.</summary>
    public static bool IsCompetitive(HullType hull) => StaticData.CompetitivePvPAllowedHulls.Any(key => StaticPrefabKeys.Hulls.GetHullType(key) == hull);

    public static bool IsCaptain(string prefabName) => StaticPrefabKeys.CaptainExos.AllKeys.Any(key => key.PrefabName == prefabName);

    public static bool IsBodykit(int index) => index >= BodykitData.None && index < StaticData.Bodykits.Count;

    /// <summary>Short, and on one line.</summary>
    public static string CleanName(string name) => (NetworkString)string.Concat(name.Where(character => !char.IsControl(character)));
}
