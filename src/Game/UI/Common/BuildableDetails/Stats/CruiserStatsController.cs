using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>The rows of a hull: its health and its slots.</summary>
public sealed class CruiserStatsController : StatsController<ICruiser>
{
    public required StarsStatValue Health { get; init; }

    public required NumberStatValue PlatformSlots { get; init; }

    public required NumberStatValue DeckSlots { get; init; }

    public required NumberStatValue UtilitySlots { get; init; }

    public required NumberStatValue MastSlots { get; init; }

    /// <summary>For screens that haven't loaded the hull's template.</summary>
    public void ShowStatsFromCatalog(HullDisplayEntry entry) => Show(entry, entry);

    protected override void InternalShowStats(ICruiser item, ICruiser other) => Show(Describe(item), Describe(other));

    private static HullDisplayEntry Describe(ICruiser cruiser) => new(PrefabPath: "")
    {
        MaxHealth = cruiser.MaxHealth,
        PlatformSlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Platform),
        DeckSlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Deck),
        UtilitySlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Utility),
        MastSlots = cruiser.SlotNumProvider.GetSlotCount(SlotType.Mast),
    };

    private static void ShowSlots(NumberStatValue row, int count, int otherCount) =>
        row.ShowResult(count, HigherIsBetterComparer.CompareStats(count, otherCount));

    private void Show(HullDisplayEntry hull, HullDisplayEntry other)
    {
        Health.ShowRating(hull.MaxHealth, other.MaxHealth, ValueType.CruiserHealth);
        ShowSlots(PlatformSlots, hull.PlatformSlots, other.PlatformSlots);
        ShowSlots(DeckSlots, hull.DeckSlots, other.DeckSlots);
        ShowSlots(UtilitySlots, hull.UtilitySlots, other.UtilitySlots);
        ShowSlots(MastSlots, hull.MastSlots, other.MastSlots);
    }
}
