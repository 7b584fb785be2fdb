using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.Sound;

namespace Ironwake.Data;

/// <summary>A battle beside the campaign, with a reward of its own.</summary>
/// <param name="SideLevelNum">Counted from 0.</param>
/// <param name="Hull">The enemy's cruiser.</param>
/// <param name="UnlockRequirementLevel">How many campaign levels must be open; 95 for never.</param>
/// <param name="RequiredSideQuestID">The side quest that must be won first, or -1.</param>
/// <param name="PlayerTalksFirst">Whether the player opens the exchange of taunts before the battle.</param>
/// <param name="HasSequencer">Whether scripted events run in the battle.</param>
/// <param name="HasCustomDialogue">Whether the captains talk by radio during the battle.</param>
public sealed record SideQuestData(
    int SideLevelNum,
    HullKey Hull,
    CaptainExoKey EnemyCaptainExo,
    int UnlockRequirementLevel,
    int RequiredSideQuestID,
    SoundKeyPair MusicBackgroundKey,
    string SkyMaterial,
    bool PlayerTalksFirst = false,
    bool HasSequencer = false,
    bool HasCustomDialogue = false);
