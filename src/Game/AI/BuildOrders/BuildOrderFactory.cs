using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Utils;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.AI.BuildOrders;

/// <summary>
/// Fits a strategy to the hull, the difficulty and what is unlocked. Ask for the adaptive order first, and once: it
/// decides how many slots the others keep free.
/// </summary>
public sealed class BuildOrderFactory(SlotAssigner slotAssigner, IStrategyFactory strategyFactory)
{
    private const int LeastMastsForStealth = 2;
    private const int NUM_OF_NAVAL_FACTORY_SLOTS = 1;
    private const int NUM_OF_AIR_FACTORY_SLOTS_TO_RESERVE = 1;

    private static readonly BuildingKey[] PreferredWeapons =
    [
        Keys.Buildings.MissilePod, Keys.Buildings.Cannon, Keys.Buildings.GatlingMortar,
        Keys.Buildings.BlastVLS, Keys.Buildings.FirecrackerVLS, Keys.Buildings.IonCannon,
    ];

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

    private static IEnumerable<BuildingKey?> CreateBuildOrder(
        OffensiveRequest request, LevelInfo levelInfo, IReadOnlyList<BuildingKey> additionalUltraBans) => request.Type switch
    {
        OffensiveType.Air => Enumerable.Repeat(Keys.Buildings.AirFactory, request.NumOfSlotsToUse),
        OffensiveType.Naval => Enumerable.Repeat(Keys.Buildings.NavalFactory, request.NumOfSlotsToUse),
        OffensiveType.Buildings => CreateDynamicBuildOrder(BuildingCategory.Offence, request.NumOfSlotsToUse, levelInfo, []),
        OffensiveType.Ultras => CreateDynamicBuildOrder(
            BuildingCategory.Ultra, request.NumOfSlotsToUse, levelInfo, [.. StaticData.AIBannedUltrakeys, .. additionalUltraBans]),
        _ => throw new ArgumentException($"Unknown kind of offensive: {request.Type}"),
    };

    /// <summary>Takes the kinds of slot in turn, and chooses a weapon for each.</summary>
    private static IEnumerable<BuildingKey?> CreateDynamicBuildOrder(
        BuildingCategory category, int size, LevelInfo levelInfo, IReadOnlyList<BuildingKey> bannedBuildings)
    {
        List<IGrouping<SlotType?, BuildingKey>> groups =
        [
            .. levelInfo.GetAvailableBuildings(category)
                .Except(bannedBuildings)
                .GroupBy(BuildingTemplates.TryFindSlotType)
                .Where(group => group.Key is not null),
        ];
        if (groups.Count == 0)
            return new BuildingKey?[size];

        SlotType[] rotation = [SlotType.Platform, .. new[] { SlotType.Mast, SlotType.Bow }.Where(levelInfo.HasSlotType)];
        return Enumerable.Range(0, size)
            .Select(i => groups.Find(group => group.Key == rotation[i % rotation.Length]) ?? groups[0])
            .Select(candidates => PreferredWeapons.FirstOrDefault(candidates.Contains) ?? candidates.InRandomOrder().First());
    }

    private List<BuildingKey?> CreateOffensiveBuildOrder(Strategy strategy, LevelInfo levelInfo)
    {
        AssignSlots(strategy.Offensives, FindNumOfOffensiveSlots(levelInfo));
        return [.. strategy.Offensives.SelectMany(request => CreateBuildOrder(request, levelInfo, strategy.AdditionalUltraBans))];
    }

    private int FindNumOfOffensiveSlots(LevelInfo levelInfo)
    {
        SlotAccessor slots = levelInfo.AICruiser.SlotAccessor;
        int count = slots.GetSlotCount(SlotType.Platform);
        if (levelInfo.HasSlotType(SlotType.Mast))
            count += slots.GetSlotCount(SlotType.Mast) - _numOfMastSlotsToReserve;

        if (levelInfo.HasSlotType(SlotType.Bow))
            count += slots.GetSlotCount(SlotType.Bow);

        return count;
    }

    /// <summary>There is one factory of a kind at most, however many requests ask for one.</summary>
    private void AssignSlots(IReadOnlyList<OffensiveRequest> requests, int numOfPlatformSlots)
    {
        requests.FirstOrDefault(request => request.Type == OffensiveType.Naval)?.NumOfSlotsToUse = NUM_OF_NAVAL_FACTORY_SLOTS;
        requests.FirstOrDefault(request => request.Type == OffensiveType.Air)?.NumOfSlotsToUse = NUM_OF_AIR_FACTORY_SLOTS_TO_RESERVE;
        slotAssigner.AssignSlots(requests.Where(request => request.Type is OffensiveType.Buildings or OffensiveType.Ultras), numOfPlatformSlots);
    }
}
