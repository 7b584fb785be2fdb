using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Data.Static.Strategies.Requests;
using Ironwake.Utils;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.AI.BuildOrders;

// A strategy's requests become factories and weapons.
public sealed partial class BuildOrderFactory
{
    private const int NUM_OF_NAVAL_FACTORY_SLOTS = 1;
    private const int NUM_OF_AIR_FACTORY_SLOTS_TO_RESERVE = 1;

    private static readonly BuildingKey[] PreferredWeapons =
    [
        Keys.Buildings.MissilePod, Keys.Buildings.Cannon, Keys.Buildings.GatlingMortar,
        Keys.Buildings.BlastVLS, Keys.Buildings.FirecrackerVLS, Keys.Buildings.IonCannon,
    ];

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
