using System.Diagnostics.CodeAnalysis;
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

    /// <summary>Whether the player could pay the arena's fee, which is charged in the battle.</summary>
    /// <param name="shortfall">Tells the player what is lacking.</param>
    public static bool CanAfford(int index, [NotNullWhen(false)] out string? shortfall)
    {
        Arena arena = Find(index) ?? default;
        List<string> keys = [];
        if (DataProvider.GameModel.Coins < arena.CostCoins)
            keys.Add("InsufficientCoins");
        if (DataProvider.GameModel.Credits < arena.CostCredits)
            keys.Add("InsufficientCredits");

        shortfall = keys.Count == 0 ? null : string.Join('\n', keys.Select(LocTableCache.ScreensSceneTable.GetString));
        return shortfall is null;
    }

    public static void ShowArena(this IScenery scenery, int index)
    {
        PvPLevel level = StaticData.PvPLevels[(Map)index];
        scenery.ShowSky(level.SkyMaterialName, level.Background.SpriteName);
    }
}
