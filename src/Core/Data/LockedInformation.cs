using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models;
using Ironwake.Data.Static;

namespace Ironwake.Data;

/// <summary>Answers how far the player has come and how much is still locked.</summary>
public sealed class LockedInformation(GameModel game)
{
    /// <summary>The levels that the player may play: those won and the next one.</summary>
    public int NumOfLevelsUnlocked => Math.Min(game.NumOfLevelsCompleted + 1, StaticData.MaxCampaignLevel);

    /// <summary>The level after the last completed one; the first again when the campaign is done.</summary>
    public int NextLevel => game.NumOfLevelsCompleted < StaticData.MaxCampaignLevel ? game.NumOfLevelsCompleted + 1 : 1;

    public int NumOfLockedHulls => StaticData.HullKeys.Count - game.UnlockedHulls.Count;

    public int NumOfLockedBuildings(BuildingCategory category) =>
        StaticData.BuildingKeys.Count(key => key.BuildingCategory == category)
        - game.GetUnlockedBuildings(category).Count;

    public int NumOfLockedUnits(UnitCategory category) =>
        StaticData.UnitKeys.Count(key => key.UnitCategory == category)
        - game.GetUnlockedUnits(category).Count;
}
