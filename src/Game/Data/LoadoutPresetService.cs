/*
 * Converts between the live loadout and presets that hold names and numbers instead of keys.
 * Capturing copies the loadout into such a preset. Applying looks the names up among the player's
 * unlocked content, builds a whole new loadout and replaces the old one. Failures return before
 * the game is touched, so the old loadout then stays as it was.
 */
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Data;

/// <summary>Stores the player's loadout in the slots for quick loadouts, and takes it out again.</summary>
public static class LoadoutPresetService
{
    public const int SlotCount = 5;

    /// <summary>
    /// Slots count from 0, so 4 is the last valid index and 5 is already out of range.
    /// </summary>
    public static bool IsValidSlotIndex(int slotIndex) => slotIndex is >= 0 and < SlotCount;

    /// <summary>Makes the active slot follow the player's loadout. Every save does so.</summary>
    public static void SyncActiveSlotPreset(GameModel game) =>
        SaveCurrentLoadoutToSlot(game, game.ActiveQuickLoadoutSlot);

    /// <summary>
    /// Overwrites whatever the slot held before.
    /// </summary>
    public static void SaveCurrentLoadoutToSlot(GameModel game, int slotIndex) =>
        game.SetQuickLoadoutPreset(slotIndex, CaptureFrom(game.PlayerLoadout));

    /// <summary>
    /// The lists are copied, so later changes to the loadout's own lists don't reach the preset.
    /// </summary>
    public static LoadoutPreset CaptureFrom(Loadout loadout) => new()
    {
        HullPrefabName = loadout.Hull.PrefabName,
        CaptainPrefabName = loadout.CurrentCaptain.PrefabName,
        BodykitIndex = loadout.SelectedBodykit,
        HeckleIndices = [.. loadout.CurrentHeckles],
        VariantIndices = [.. loadout.SelectedVariants],
        BuildingsToCategories = GetNames(loadout.Buildings),
        UnitsToCategories = GetNames(loadout.Units),
    };

    /// <summary>Gives the player a new loadout from a slot, without what the player doesn't own.</summary>
    /// <param name="numOfSkippedItems">The buildings, units and variants that were left out.</param>
    public static LoadoutPresetApplyResult TryApplySlot(GameModel game, int slotIndex, out int numOfSkippedItems)
    {
        // Must be set before the early returns, which therefore report 0 skipped items.
        numOfSkippedItems = 0;
        if (game.GetQuickLoadoutPreset(slotIndex) is not { } preset)
            return LoadoutPresetApplyResult.InvalidPreset;
        if (preset.IsEmpty)
            return LoadoutPresetApplyResult.EmptySlot;
        // A missing hull is the one item that stops the whole preset; other items are skipped or
        // replaced.
        if (Find(game.UnlockedHulls, preset.HullPrefabName) is not { } hull)
            return LoadoutPresetApplyResult.HullNotUnlocked;

        List<int> variants = preset.VariantIndices ?? [];
        List<int> ownedVariants = [.. variants.Distinct().Where(game.PurchasedVariants.Contains)];
        // With variants 2, 5 and 9 in the preset, of which the player owns 2 and 9, this gives 1.
        // The calls below add the missing buildings and units to the same count, so it has to be
        // assigned first.
        numOfSkippedItems = variants.Count - ownedVariants.Count;

        game.PlayerLoadout = new Loadout(
            hull,
            CreateItems<BuildingCategory, BuildingKey>(
                game.UnlockedBuildings, preset.BuildingsToCategories, ref numOfSkippedItems),
            CreateItems<UnitCategory, UnitKey>(
                game.UnlockedUnits, preset.UnitsToCategories, ref numOfSkippedItems))
        {
            CurrentCaptain = GetOwnedCaptain(game, preset.CaptainPrefabName),
            CurrentHeckles = GetOwnedHeckles(game, preset.HeckleIndices ?? []),
            SelectedBodykit = game.PurchasedBodykits.Contains(preset.BodykitIndex) ? preset.BodykitIndex : -1,
            SelectedVariants = ownedVariants,
        };
        // Runs on the finished loadout, when hull, buildings and units are all in place.
        game.PlayerLoadout.ValidateSelectedBuildables();
        return LoadoutPresetApplyResult.Success;
    }

    /// <summary>
    /// The outer map goes from menu category to names, the inner one from a prefab's name to the
    /// key's own category. Applying a preset reads just the inner names.
    /// </summary>
    private static OrderedDictionary<string, OrderedDictionary<string, string>> GetNames<TCategory, TKey>(
        LoadoutItems<TCategory, TKey> items)
        where TCategory : struct, Enum
        where TKey : PrefabKey, ICategorised<TCategory>
    {
        OrderedDictionary<string, OrderedDictionary<string, string>> names = [];
        foreach ((TCategory category, List<TKey> keys) in items.SelectedByCategory)
        {
            OrderedDictionary<string, string> categoryNames = [];
            foreach (TKey key in keys)
                categoryNames[key.PrefabName] = key.Category.ToString();
            names.Add(category.ToString(), categoryNames);
        }
        return names;
    }

    /// <remarks>Each name goes to the menu of the unlocked key, which may have moved since.</remarks>
    private static LoadoutItems<TCategory, TKey> CreateItems<TCategory, TKey>(
        IReadOnlyList<TKey> unlocked,
        OrderedDictionary<string, OrderedDictionary<string, string>>? names,
        ref int numOfSkippedItems)
        where TCategory : struct, Enum
        where TKey : PrefabKey, ICategorised<TCategory>
    {
        // Starts with nothing selected, so what ends up chosen comes from the preset alone. A
        // preset without a map leaves the selection empty.
        LoadoutItems<TCategory, TKey> items = new(unlocked, selected: new Dictionary<TCategory, List<TKey>>());
        foreach (string name in names?.Values.SelectMany(category => category.Keys) ?? [])
        {
            // An unknown or locked name is counted as skipped. A key that is already selected is
            // passed over without being counted.
            if (Find(unlocked, name) is not { } key)
                numOfSkippedItems++;
            else if (!items.IsSelected(key))
                items.Select(key);
        }
        return items;
    }

    /// <summary>
    /// Ignores case and surrounding spaces in the stored name. A null name matches nothing and
    /// gives null.
    /// </summary>
    private static TKey? Find<TKey>(IEnumerable<TKey> keys, string? name) where TKey : PrefabKey =>
        keys.FirstOrDefault(key => key.PrefabName.Equals(name?.Trim(), StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Goes from name to captain number, since purchases are recorded by number, and back to a key.
    /// Captain 0 stands in for one that isn't owned.
    /// </summary>
    private static CaptainExoKey GetOwnedCaptain(GameModel game, string? name)
    {
        int captain = StaticData.GetCaptainIdFromExoKey(new CaptainExoKey(name ?? ""));
        return StaticPrefabKeys.CaptainExos.GetCaptainExoKey(game.PurchasedExos.Contains(captain) ? captain : 0);
    }

    /// <summary>The taunts that the player owns; the first of the catalogue fill up the places that are left.</summary>
    private static List<int> GetOwnedHeckles(GameModel game, List<int> wanted)
    {
        List<int> heckles = [.. wanted.Where(game.PurchasedHeckles.Contains).Take(Loadout.NumOfHeckles)];
        // Candidates start at the number of taunts kept, and those already in the list are passed
        // over. Were there three places and only taunt 2 kept, the result would be 2, 1, 3.
        for (int heckle = heckles.Count; heckles.Count < Loadout.NumOfHeckles; heckle++)
        {
            if (!heckles.Contains(heckle))
                heckles.Add(heckle);
        }
        return heckles;
    }
}
