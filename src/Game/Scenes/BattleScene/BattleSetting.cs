using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Sound;

namespace Ironwake.Scenes.BattleScene;

/// <summary>Where a battle is fought and against whom, whether it is a level or a side quest.</summary>
/// <param name="Num">The number of the level or side quest.</param>
/// <param name="BattleId">Names the battle's radio lines and its script: "LV007", "SQ012".</param>
public sealed record BattleSetting(
    int Num,
    string BattleId,
    CaptainExoKey EnemyCaptain,
    SoundKeyPair Music,
    string SkyMaterialName,
    BackgroundImageStats Background,
    bool HasSequencer,
    bool HasCustomDialogue)
{
    public static BattleSetting Of(Level level, GameMode mode)
    {
        BattleSetting setting = new(
            level.Num,
            $"LV{level.Num:000}",
            level.Captain,
            level.MusicKeys,
            level.SkyMaterialName,
            FindLevelBackground(level.Num),
            level.HasSequencer && mode == GameMode.Campaign,
            level.HasCustomDialogue);

        return mode != GameMode.Tutorial ? setting : setting with
        {
            Music = SoundKeys.Music.Background.Confusion,
            SkyMaterialName = SkyMaterials.Midday,
            Background = StaticData.LevelBackgrounds[0],
        };
    }

    public static BattleSetting Of(SideQuestData quest) => new(
        quest.SideLevelNum,
        $"SQ{quest.SideLevelNum:000}",
        quest.EnemyCaptainExo,
        quest.MusicBackgroundKey,
        quest.SkyMaterial,
        FindSideQuestBackground(quest.SideLevelNum),
        quest.HasSequencer,
        quest.HasCustomDialogue);

    /// <summary>The Gauntlet numbers its levels by round, and sails round the horizons again when it has seen them all.</summary>
    private static BackgroundImageStats FindLevelBackground(int levelNum) => StaticData.LevelBackgrounds[levelNum % StaticData.LevelBackgrounds.Count];

    private static BackgroundImageStats FindSideQuestBackground(int index)
    {
        if (index < StaticData.SideQuestBackgrounds.Count)
            return StaticData.SideQuestBackgrounds[index];

        Log.Warning($"SideQuestBackgrounds missing index {index}, using fallback (index 0).");
        return StaticData.SideQuestBackgrounds[0];
    }
}
