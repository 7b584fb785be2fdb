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

    public static bool IsValidSlotIndex(int slotIndex) => slotIndex is >= 0 and < SlotCount;

    /// <summary>Makes the active slot follow the player's loadout. Every save does so.</summary>
    public static void SyncActiveSlotPreset(GameModel game) =>
        SaveCurrentLoadoutToSlot(game, game.ActiveQuickLoadoutSlot);

    public static void SaveCurrentLoadoutToSlot(GameModel game, int slotIndex) =>
        game.SetQuickLoadoutPreset(slotIndex, CaptureFrom(game.PlayerLoadout));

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
        numOfSkippedItems = 0;
        if (game.GetQuickLoadoutPreset(slotIndex) is not { } preset)
            return LoadoutPresetApplyResult.InvalidPreset;
        if (preset.IsEmpty)
            return LoadoutPresetApplyResult.EmptySlot;
        if (game.UnlockedHulls.FindNamed(preset.HullPrefabName) is not { } hull)
            return LoadoutPresetApplyResult.HullNotUnlocked;

        List<int> variants = preset.VariantIndices ?? [];
        List<int> ownedVariants = [.. variants.Distinct().Where(game.PurchasedVariants.Contains)];
        numOfSkippedItems = variants.Count - ownedVariants.Count;

        game.PlayerLoadout = new Loadout(
            hull,
            game.UnlockedBuildings,
            game.UnlockedUnits,
            Select<BuildingCategory, BuildingKey>(game.UnlockedBuildings, preset.BuildingsToCategories, ref numOfSkippedItems),
            Select<UnitCategory, UnitKey>(game.UnlockedUnits, preset.UnitsToCategories, ref numOfSkippedItems))
        {
            CurrentCaptain = GetOwnedCaptain(game, preset.CaptainPrefabName),
            CurrentHeckles = preset.HeckleIndices?.FindAll(game.PurchasedHeckles.Contains) ?? [],
            SelectedBodykit = game.PurchasedBodykits.Contains(preset.BodykitIndex) ? preset.BodykitIndex : BodykitData.None,
            SelectedVariants = ownedVariants,
        };
        game.PlayerLoadout.ValidateSelectedBuildables();
        game.PlayerLoadout.ValidateCosmetics();
        return LoadoutPresetApplyResult.Success;
    }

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
    private static IReadOnlyDictionary<TCategory, List<TKey>> Select<TCategory, TKey>(
        IReadOnlyList<TKey> unlocked,
        OrderedDictionary<string, OrderedDictionary<string, string>>? names,
        ref int numOfSkippedItems)
        where TCategory : struct, Enum
        where TKey : PrefabKey, ICategorised<TCategory>
    {
        LoadoutItems<TCategory, TKey> items = new(unlocked, selected: new Dictionary<TCategory, List<TKey>>());
        foreach (string name in names?.Values.Where(category => category is not null).SelectMany(category => category.Keys) ?? [])
        {
            if (unlocked.FindNamed(name) is not { } key)
                numOfSkippedItems++;
            else if (!items.IsSelected(key))
                items.Select(key);
        }
        return items.SelectedByCategory;
    }

    private static CaptainExoKey GetOwnedCaptain(GameModel game, string? name)
    {
        int captain = StaticData.GetCaptainIdFromExoKey(new CaptainExoKey(name ?? ""));
        return StaticPrefabKeys.CaptainExos.GetCaptainExoKey(game.PurchasedExos.Contains(captain) ? captain : 0);
    }
}

/// <summary>What became of the wish to use a stored loadout.</summary>
public enum LoadoutPresetApplyResult
{
    Success = 0,
    EmptySlot = 1,
    HullNotUnlocked = 2,

    /// <summary>There is no such slot.</summary>
    InvalidPreset = 3,
}
