using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.PvP.Matchplay;
using Ironwake.UI;
using Ironwake.Utils.Localisation;

namespace Ironwake.PvP;

/// <summary>What the menus need to know of an arena. Its index is that of the saved game, of a lobby and of the match record.</summary>
public static class ArenaFacts
{
    public const int LastIndex = (int)Map.MercenaryOne;

    public static bool IsIndex(int index) => index is >= 0 and <= LastIndex;

    /// <summary>Its fee and prize. Remote configuration may have left it out.</summary>
    public static Arena? Find(int index) => IsIndex(index) && index + 1 < StaticData.Arenas.Count ? StaticData.Arenas[index + 1] : null;

    public static string NameKey(int index) => $"Arenas/{(Map)index}";

    public static string NameOf(int index) => LocTableCache.CommonTable.GetString(NameKey(index));

    public static void ShowArena(this IScenery scenery, int index)
    {
        PvPLevel level = StaticData.PvPLevels[(Map)index];
        scenery.ShowSky(level.SkyMaterialName, level.Background.SpriteName);
    }
}
