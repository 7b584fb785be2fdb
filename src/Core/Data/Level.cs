using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.Sound;

namespace Ironwake.Data;

/// <summary>A campaign level, or the setting of a battle that borrows the look of one.</summary>
/// <param name="Num">Counted from 1.</param>
/// <param name="Hull">The enemy's cruiser.</param>
/// <param name="Captain">The enemy's captain.</param>
/// <param name="HasSequencer">Whether scripted events run in the battle.</param>
/// <param name="HasCustomDialogue">Whether the captains talk by radio during the battle.</param>
public sealed record Level(
    int Num,
    HullKey Hull,
    SoundKeyPair MusicKeys,
    string SkyMaterialName,
    CaptainExoKey Captain,
    bool HasSequencer = false,
    bool HasCustomDialogue = false);
