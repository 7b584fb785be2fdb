/*
 * Defines the 34 side quests with their enemies, music and skies, the horizons behind them and the
 * taunts before them. All three lists run in the same order, so one quest number from 0 to 33
 * finds the matching entry in each. The same numbers appear in the side quest tables of the
 * unlocks, which decide what a quest grants, so renumbering a quest also moves its reward.
 * BuildSideQuests makes the quests first, because the taunts are derived from them, while the
 * horizons are written out by hand.
 */
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.ScreensScene.TrashScreen;
using static Ironwake.Data.Static.SoundKeys.Music;
using static Ironwake.Data.Static.StaticPrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys.CaptainExos;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>The side quests by their numbers, which start at 0.</summary>
    public static IReadOnlyList<SideQuestData> SideQuests { get => Built(field); private set; }

    /// <summary>The horizons of the side quests.</summary>
    public static IReadOnlyList<BackgroundImageStats> SideQuestBackgrounds { get => Built(field); private set; }

    /// <summary>The taunts before the side quests' battles.</summary>
    public static IReadOnlyList<TrashTalkData> SideQuestTrashTalk { get => Built(field); private set; }

    /// <summary>
    /// Needs no other build step to have run before it: Never is a constant, and the only list it
    /// reads back is the one that it has just assigned.
    /// </summary>
    private static void BuildSideQuests()
    {
        // The first argument repeats the row's position and must go on doing so. The fourth is a
        // level, which is why Never can stand there, as in quests 31 to 33. The fifth is the
        // number of another quest, or -1 for none: 0 to 8 form one chain, 20 to 23 another and 31
        // to 33 a third. The quest it points to may come later in the list, as quest 24 points to
        // 28, so don't assume that one pass from the top meets it first.
        SideQuests =
        [
            new(0, Hulls.Trident, GetCaptainExoKey(32), 32, -1, Background.Experimental, SkyMaterials.Purple),
            new(1, Hulls.Raptor, GetCaptainExoKey(33), 32, 0, Background.Juggernaut, SkyMaterials.Cold),
            new(2, Hulls.Dozizired, GetCaptainExoKey(34), 32, 1, Background.Againagain, SkyMaterials.Dusk),
            new(3, Hulls.Rockjaw, GetCaptainExoKey(35), 32, 2, Background.Confusion, SkyMaterials.Midnight),
            new(4, Hulls.Eagle, GetCaptainExoKey(36), 32, 3, Background.Bobby, SkyMaterials.Sunrise),
            new(5, Hulls.Hammerhead, GetCaptainExoKey(37), 32, 4, Background.Sleeper, SkyMaterials.Midday),
            new(6, Hulls.Longbow, GetCaptainExoKey(38), 32, 5, Background.Nothing, SkyMaterials.Morning),
            new(7, Hulls.Megalodon, GetCaptainExoKey(39), 32, 6, Background.Juggernaut, SkyMaterials.Sunrise),
            new(
                8, Hulls.TasDevil, GetCaptainExoKey(40), 32, 7, Background.Againagain, SkyMaterials.Midnight,
                HasSequencer: true),
            new(9, Hulls.Rickshaw, GetCaptainExoKey(41), 8, -1, Background.Bobby, SkyMaterials.Purple),
            new(10, Hulls.BlackRig, GetCaptainExoKey(42), 11, -1, Background.Confusion, SkyMaterials.Midnight),
            new(11, Hulls.Longbow, GetCaptainExoKey(2), 16, -1, Background.Againagain, SkyMaterials.Cold),
            new(12, Hulls.Microlodon, GetCaptainExoKey(8), 19, -1, Background.Nothing, SkyMaterials.Dusk),
            new(13, Hulls.Flea, GetCaptainExoKey(15), 0, 3, Background.Sleeper, SkyMaterials.Sunrise),
            new(14, Hulls.Shepherd, GetCaptainExoKey(17), 23, -1, Background.Experimental, SkyMaterials.Morning),
            new(15, Hulls.Shepherd, GetCaptainExoKey(50), 16, 9, Background.Juggernaut, SkyMaterials.Midday),
            new(16, Hulls.Flea, GetCaptainExoKey(25), 0, 14, Background.Bobby, SkyMaterials.Dusk),
            new(17, Hulls.Microlodon, GetCaptainExoKey(29), 27, -1, Background.Confusion, SkyMaterials.Purple),
            new(18, Hulls.Rickshaw, GetCaptainExoKey(1), 0, 17, Background.Againagain, SkyMaterials.Midnight),
            new(19, Hulls.TasDevil, GetCaptainExoKey(8), 27, -1, Background.Nothing, SkyMaterials.Cold),
            new(20, Hulls.TasDevil, GetCaptainExoKey(46), 32, -1, Background.Sleeper, SkyMaterials.Sunrise),
            new(21, Hulls.Megalodon, GetCaptainExoKey(47), 32, 20, Background.Experimental, SkyMaterials.Morning),
            new(22, Hulls.Yeti, GetCaptainExoKey(48), 32, 21, Background.Juggernaut, SkyMaterials.Midday),
            new(
                23, Hulls.FortressPrime, GetCaptainExoKey(49), 32, 22, Background.Fortress, SkyMaterials.Midnight,
                HasSequencer: true, HasCustomDialogue: true),
            new(24, Hulls.Shepherd, GetCaptainExoKey(6), 6, 28, Background.Experimental, SkyMaterials.Morning),
            new(25, Hulls.Megalith, GetCaptainExoKey(4), 11, -1, Background.Bobby, SkyMaterials.Purple),
            new(26, Hulls.Pistol, GetCaptainExoKey(13), 13, 10, Background.Confusion, SkyMaterials.Midnight),
            new(27, Hulls.Goatherd, GetCaptainExoKey(16), 15, 10, Background.Againagain, SkyMaterials.Cold),
            new(28, Hulls.Goatherd, GetCaptainExoKey(44), 4, -1, Background.Nothing, SkyMaterials.Dusk),
            new(29, Hulls.Megalith, GetCaptainExoKey(45), 4, 27, Background.Sleeper, SkyMaterials.Sunrise),
            new(30, Hulls.Megalith, GetCaptainExoKey(11), 11, 29, Background.Juggernaut, SkyMaterials.Midday),
            new(
                31, Hulls.Arkdeso, GetCaptainExoKey(44), Never, -1, Background.Experimental, SkyMaterials.Morning,
                PlayerTalksFirst: true, HasSequencer: true),
            new(
                32, Hulls.Essex, GetCaptainExoKey(38), Never, 31, Background.Nothing, SkyMaterials.Dusk,
                PlayerTalksFirst: true, HasSequencer: true),
            new(
                33, Hulls.Yucalux, GetCaptainExoKey(42), Never, 32, Background.Juggernaut, SkyMaterials.Midnight,
                PlayerTalksFirst: true, HasSequencer: true),
        ];
        // Matched to the quests by position alone, as a row carries no quest number. There are 34
        // rows for 34 quests, so a new quest needs a row here at the same place, even if it only
        // repeats another. That is why equal rows are kept and not merged: 14 to 30 all show
        // "Wreckyards" and 31 to 33 all show "EvenNewerZealand". Dropping one of them would shift
        // the horizons of the quests after it and leave the last quest without any.
        SideQuestBackgrounds =
        [
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Oz", 0, new(0.8039216f, 0.7789315f, 0.5411765f, 0.7882353f)),
            new("FightClub", 0, new(0.09019608f, 0.04705882f, 0.1333333f)),
            new("UACBattleNight", 0, new(0.08235294f, 0.1215686f, 0.1529412f)),
            new("NuclearDome", 0, new(0.3333333f, 0.3333333f, 0.3333333f)),
            new("UACArena", 0, new(0.1960784f, 0.2313726f, 0.345098f)),
            new("SeaWall", 0, new(0.7169812f, 0.6184399f, 0.5512638f)),
            new("UACUltimate", 0, new(0.3333333f, 0.3333333f, 0.3333333f)),
            new("EvenNewerZealand", 0, new(0.08235294f, 0.1215686f, 0.1529412f)),
            new("ImperiusTower", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("TowerCity", 0, new(0.08235294f, 0.1215686f, 0.1529412f)),
            new("BlockCity", 0, new(0.8039216f, 0.7789315f, 0.5411765f, 0.7882353f)),
            new("RicketyCity", 0, new(0.09019608f, 0.04705882f, 0.1333333f)),
            new("UACHQ", 0, new(0.3333333f, 0.3333333f, 0.3333333f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("Wreckyards", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("EvenNewerZealand", 0, new(0.7169812f, 0.6184399f, 0.5512638f)),
            new("EvenNewerZealand", 0, new(0.7169812f, 0.6184399f, 0.5512638f)),
            new("EvenNewerZealand", 0, new(0.7169812f, 0.6184399f, 0.5512638f)),
        ];
        // Must stay below the assignment of SideQuests, which it reads. The spread runs the query
        // at once, so the result is a finished list in quest order and not a query that runs again
        // at each read. Each entry takes its number, enemy captain and first speaker from the
        // quest, so those are changed in the quest's own row; the tag "sideQuest" is the same for
        // all. Quest 31, for example, sets PlayerTalksFirst, and its taunts carry that over.
        // Captains can't serve as keys here, since some fight in two quests, such as 44 in quests
        // 28 and 31.
        SideQuestTrashTalk =
        [
            .. SideQuests.Select(quest =>
                new TrashTalkData(quest.SideLevelNum, quest.EnemyCaptainExo, quest.PlayerTalksFirst, "sideQuest")),
        ];
    }
}
