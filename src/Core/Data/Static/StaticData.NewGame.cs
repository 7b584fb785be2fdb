using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>A new player's saved game; another one at each use.</summary>
    public static GameModel InitialGameModel
    {
        get
        {
            HullKey hull = StaticPrefabKeys.Hulls.Trident;
            List<BuildingKey> buildings = GetBuildingsUnlockedInLevel(1);
            List<UnitKey> units = GetUnitsUnlockedInLevel(1);
            Loadout loadout = new(hull, buildings, units);
            GameModel game = new(loadout, [hull], buildings, units)
            {
                HasSyncdShop = true,
                SaveVersion = SaveVersioning.CurrentSaveVersion,
            };
            foreach (int heckle in loadout.CurrentHeckles)
                game.AddHeckle(heckle);
            return game;
        }
    }
}
