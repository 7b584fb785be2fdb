namespace Ironwake.Data;

/// <summary>What became of the wish to use a stored loadout.</summary>
public enum LoadoutPresetApplyResult
{
    Success = 0,
    EmptySlot = 1,
    HullNotUnlocked = 2,

    /// <summary>There is no such slot.</summary>
    InvalidPreset = 3,
}
