using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static.Strategies;
using Ironwake.Data.Static.Strategies.Helper;
using Ironwake.Utils;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.AI.BuildOrders;

/// <summary>
/// Fits a strategy to the hull, the difficulty and what is unlocked. Ask for the adaptive order first, and once: it
/// decides how many slots the others keep free.
/// </summary>
public sealed partial class BuildOrderFactory(SlotAssigner slotAssigner, IStrategyFactory strategyFactory)
{
    private const int LeastMastsForStealth = 2;

    // A deck slot for the spy launcher; a mast each for the stealth generator and the tesla coil.
    private int _numOfDeckSlotsToReserve = 1;
    private int _numOfMastSlotsToReserve = 2;

    /// <summary>How well a hull does in a contest of stealth.</summary>
    public static float GetStealthBonus(HullType hullType) => hullType switch
    {
        HullType.Trident => 4,
        HullType.Rickshaw => 2,
        HullType.Goatherd => 1.6f,
        _ => 1,
    };

    /// <summary>Entries stay empty where the strategy has more gaps than the hull has room for weapons.</summary>
    public BuildingKey?[] CreateAdaptiveBuildOrder(LevelInfo levelInfo)
    {
        Strategy strategy = strategyFactory.GetAdaptiveStrategy();
        if (DataProvider.SettingsManager.AIDifficulty == Difficulty.Harder)
            AdaptToPlayer(strategy, levelInfo);

        if (!strategy.BaseStrategy.Contains(Keys.Buildings.StealthGenerator))
            _numOfMastSlotsToReserve--;

        strategy.BaseStrategy.RemoveAll(key => key is not null && !levelInfo.IsAvailable(key));
        return GetBuildOrder(strategy, levelInfo);
    }

    public BuildingKey[] CreateAntiAirBuildOrder(LevelInfo levelInfo) =>
        CreateAntiThreatBuildOrder(levelInfo, Keys.Buildings.AirTurret, Keys.Buildings.SamSite, roundUp: true);

    public BuildingKey[] CreateAntiNavalBuildOrder(LevelInfo levelInfo) =>
        CreateAntiThreatBuildOrder(levelInfo, Keys.Buildings.ShipTurret, Keys.Buildings.Mortar, roundUp: false);

    /// <summary>The hardest opponent has seen the player's hull and loadout, and keeps no slot for what can't come.</summary>
    private void AdaptToPlayer(Strategy strategy, LevelInfo levelInfo)
    {
        if (levelInfo.AICruiser.SlotNumProvider.GetSlotCount(SlotType.Mast) < LeastMastsForStealth
            || GetStealthBonus(levelInfo.PlayerCruiser.HullType) < GetStealthBonus(levelInfo.AICruiser.HullType))
        {
            strategy.BaseStrategy.RemoveAll(Keys.Buildings.StealthGenerator.Equals);
        }

        Loadout loadout = DataProvider.GameModel.PlayerLoadout;
        if (!loadout.IsBuildingInList(BuildingCategory.Tactical, Keys.Buildings.StealthGenerator))
            _numOfDeckSlotsToReserve--;

        if (!loadout.IsBuildingInList(BuildingCategory.Offence, Keys.Buildings.RocketLauncher))
            _numOfMastSlotsToReserve--;
    }

    private BuildingKey?[] GetBuildOrder(Strategy strategy, LevelInfo levelInfo)
    {
        Queue<BuildingKey?> offensives = new(CreateOffensiveBuildOrder(strategy, levelInfo));
        Logging.Log(Tags.AI_BUILD_ORDERS, $"{offensives.Count} {string.Join("; ", strategy.Offensives)}");

        List<BuildingKey?> order = strategy.BaseStrategy;
        for (int i = 0; i < order.Count && offensives.Count > 0; i++)
            order[i] ??= offensives.Dequeue();

        return [.. order, .. offensives];
    }

    private BuildingKey[] CreateAntiThreatBuildOrder(LevelInfo levelInfo, BuildingKey basicTurret, BuildingKey advancedTurret, bool roundUp)
    {
        int length = Helper.Half(levelInfo.AICruiser.SlotAccessor.GetSlotCount(SlotType.Deck) - _numOfDeckSlotsToReserve, roundUp);
        if (length <= 0)
            return [];

        return [basicTurret, .. Enumerable.Repeat(levelInfo.IsAvailable(advancedTurret) ? advancedTurret : basicTurret, length - 1)];
    }
}
