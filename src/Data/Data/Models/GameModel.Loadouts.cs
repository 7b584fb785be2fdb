using Ironwake.Data.Static;

namespace Ironwake.Data.Models;

public sealed partial class GameModel
{
    private LoadoutPreset[] _quickLoadoutPresets = CreatePresets([]);

    /// <summary>What the player takes into battle. Applying a quick loadout replaces the whole object.</summary>
    public Loadout PlayerLoadout { get; set; }

    /// <summary>Always <see cref="LoadoutPresetService.SlotCount"/> presets; some may be empty.</summary>
    public IReadOnlyList<LoadoutPreset> QuickLoadoutPresets => _quickLoadoutPresets;

    /// <summary>The quick loadout that follows the player's loadout; 0 for a slot that doesn't exist.</summary>
    public int ActiveQuickLoadoutSlot
    {
        get => LoadoutPresetService.IsValidSlotIndex(field) ? field : 0;
        set;
    }

    public LoadoutPreset? GetQuickLoadoutPreset(int slotIndex) =>
        LoadoutPresetService.IsValidSlotIndex(slotIndex) ? _quickLoadoutPresets[slotIndex] : null;

    public void SetQuickLoadoutPreset(int slotIndex, LoadoutPreset? preset)
    {
        if (LoadoutPresetService.IsValidSlotIndex(slotIndex))
            _quickLoadoutPresets[slotIndex] = preset ?? new LoadoutPreset();
    }

    private static LoadoutPreset[] CreatePresets(LoadoutPreset?[] existing)
    {
        LoadoutPreset[] presets = new LoadoutPreset[LoadoutPresetService.SlotCount];
        for (int i = 0; i < presets.Length; i++)
            presets[i] = existing.ElementAtOrDefault(i) ?? new LoadoutPreset();
        return presets;
    }

    private void MendLoadouts()
    {
        _quickLoadoutPresets = CreatePresets(_quickLoadoutPresets ?? []);
        PlayerLoadout ??= new Loadout(StaticPrefabKeys.Hulls.Trident, _unlockedBuildings, _unlockedUnits);
    }
}
