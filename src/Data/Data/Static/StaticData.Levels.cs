/*
 * Builds the campaign's three parallel tables: the levels, their horizons and the taunts before
 * battle. They are joined by level number alone, but with different offsets: level n is Levels[n -
 * 1], yet LevelBackgrounds[n] and LevelTrashTalk[n], because those two have an extra entry 0.
 * BuildLevels has to run before the properties are of use, and within it the levels come first,
 * since the taunts are derived from them. MaxCampaignLevel then limits the policy's cap to the
 * number of levels that exist.
 */
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.ScreensScene.TrashScreen;
using static Ironwake.Data.Static.SoundKeys.Music;
using static Ironwake.Data.Static.StaticPrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys.CaptainExos;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>The campaign; level 1 stands first.</summary>
    public static IReadOnlyList<Level> Levels { get => Built(field); private set; }

    /// <summary>The horizons of the campaign, by level number. The tutorial has number 0.</summary>
    public static IReadOnlyList<BackgroundImageStats> LevelBackgrounds { get => Built(field); private set; }

    /// <summary>The taunts before the campaign's battles, by level number. Number 0 repeats level 1.</summary>
    public static IReadOnlyList<TrashTalkData> LevelTrashTalk { get => Built(field); private set; }

    /// <summary>The last level that this edition of the game lets the player reach.</summary>
    public static int MaxCampaignLevel => Math.Min(CampaignCapPolicy.MaxCampaignLevel, Levels.Count);

    /// <summary>
    /// A new level needs an entry at the end of Levels and one at the end of LevelBackgrounds; its
    /// taunt follows by itself. For level 5 the tables give Levels[4] with the Dozizired hull,
    /// LevelBackgrounds[5] with "Egypt" and LevelTrashTalk[5], where the player talks first.
    /// </summary>
    private static void BuildLevels()
    {
        // The first argument is the level number and has to equal the position plus one, because
        // nothing here checks it and the other tables are looked up by it. Up to level 31 the
        // captain has the same number as the level. Levels 32 to 40 bring earlier captains back,
        // so there the two differ: level 36 has captain 24. Those nine levels also set
        // HasSequencer and HasCustomDialogue; before them, only level 1 has custom dialogue. Some
        // of their hulls, such as LV032Raptor, are variants that players cannot own.
        Levels =
        [
            new(1, Hulls.Raptor, Background.Bobby, SkyMaterials.Morning, GetCaptainExoKey(1), HasCustomDialogue: true),
            new(2, Hulls.Hammerhead, Background.Juggernaut, SkyMaterials.Purple, GetCaptainExoKey(2)),
            new(3, Hulls.Raptor, Background.Experimental, SkyMaterials.Dusk, GetCaptainExoKey(3)),
            new(4, Hulls.Rockjaw, Background.Nothing, SkyMaterials.Cold, GetCaptainExoKey(4)),
            new(5, Hulls.Dozizired, Background.Confusion, SkyMaterials.Midday, GetCaptainExoKey(5)),
            new(6, Hulls.Raptor, Background.Sleeper, SkyMaterials.Midnight, GetCaptainExoKey(6)),
            new(7, Hulls.Dozizired, Background.Bobby, SkyMaterials.Sunrise, GetCaptainExoKey(7)),
            new(8, Hulls.Hammerhead, Background.Nothing, SkyMaterials.Cold, GetCaptainExoKey(8)),
            new(9, Hulls.Eagle, Background.Juggernaut, SkyMaterials.Morning, GetCaptainExoKey(9)),
            new(10, Hulls.Rockjaw, Background.Againagain, SkyMaterials.Purple, GetCaptainExoKey(10)),
            new(11, Hulls.Longbow, Background.Sleeper, SkyMaterials.Midnight, GetCaptainExoKey(11)),
            new(12, Hulls.Dozizired, Background.Nothing, SkyMaterials.Midday, GetCaptainExoKey(12)),
            new(13, Hulls.Rockjaw, Background.Confusion, SkyMaterials.Dusk, GetCaptainExoKey(13)),
            new(14, Hulls.Eagle, Background.Bobby, SkyMaterials.Sunrise, GetCaptainExoKey(14)),
            new(15, Hulls.ManOfWarBoss, Background.Juggernaut, SkyMaterials.Midnight, GetCaptainExoKey(15)),
            new(16, Hulls.Longbow, Background.Experimental, SkyMaterials.Morning, GetCaptainExoKey(16)),
            new(17, Hulls.Hammerhead, Background.Nothing, SkyMaterials.Midday, GetCaptainExoKey(17)),
            new(18, Hulls.Rickshaw, Background.Juggernaut, SkyMaterials.Dusk, GetCaptainExoKey(18)),
            new(19, Hulls.Eagle, Background.Sleeper, SkyMaterials.Purple, GetCaptainExoKey(19)),
            new(20, Hulls.Rockjaw, Background.Againagain, SkyMaterials.Midnight, GetCaptainExoKey(20)),
            new(21, Hulls.Hammerhead, Background.Nothing, SkyMaterials.Cold, GetCaptainExoKey(21)),
            new(22, Hulls.Longbow, Background.Confusion, SkyMaterials.Sunrise, GetCaptainExoKey(22)),
            new(23, Hulls.Dozizired, Background.Bobby, SkyMaterials.Dusk, GetCaptainExoKey(23)),
            new(24, Hulls.Longbow, Background.Juggernaut, SkyMaterials.Midnight, GetCaptainExoKey(24)),
            new(25, Hulls.Raptor, Background.Nothing, SkyMaterials.Morning, GetCaptainExoKey(25)),
            new(26, Hulls.Megalodon, Background.Confusion, SkyMaterials.Midday, GetCaptainExoKey(26)),
            new(27, Hulls.TasDevil, Background.Experimental, SkyMaterials.Purple, GetCaptainExoKey(27)),
            new(28, Hulls.BlackRig, Background.Juggernaut, SkyMaterials.Cold, GetCaptainExoKey(28)),
            new(29, Hulls.Rickshaw, Background.Againagain, SkyMaterials.Dusk, GetCaptainExoKey(29)),
            new(30, Hulls.Yeti, Background.Confusion, SkyMaterials.Midnight, GetCaptainExoKey(30)),
            new(31, Hulls.DerivozaBoss, Background.Bobby, SkyMaterials.Sunrise, GetCaptainExoKey(31)),
            new(
                32, Hulls.LV032Raptor, Background.Againagain, SkyMaterials.Midday, GetCaptainExoKey(1),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                33, Hulls.LV033EndlessWall, Background.Fortress, SkyMaterials.Sunrise, GetCaptainExoKey(17),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                34, Hulls.TekGnosis, Background.Experimental, SkyMaterials.Dusk, GetCaptainExoKey(26),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                35, Hulls.LV035Cricket, Background.Juggernaut, SkyMaterials.Morning, GetCaptainExoKey(11),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                36, Hulls.Salvage, Background.Confusion, SkyMaterials.Midday, GetCaptainExoKey(24),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                37, Hulls.LV037October, Background.Nothing, SkyMaterials.Midnight, GetCaptainExoKey(14),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                38, Hulls.EndlessWall, Background.Fortress, SkyMaterials.Purple, GetCaptainExoKey(17),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                39, Hulls.AlphaSpace, Background.Sleeper, SkyMaterials.Midnight, GetCaptainExoKey(26),
                HasSequencer: true, HasCustomDialogue: true),
            new(
                40, Hulls.EvenNewerSouthWales, Background.Bobby, SkyMaterials.Sunrise, GetCaptainExoKey(2),
                HasSequencer: true, HasCustomDialogue: true),
        ];
        // Holds 41 entries for 40 levels, the first being the tutorial's. Leaving one out would
        // shift every later level to the wrong horizon without an error until the last level finds
        // no entry. Levels 11, 17, 19, 23, 25 and 37 have no picture name, so their null entries
        // are placeholders that keep the count, and readers have to accept a null name. A picture
        // can serve several levels with another colour or mirrored: "Himalayas" stands at level 4
        // and, with FlipX, at level 13.
        LevelBackgrounds =
        [
            new("EvenNewerZealand", 0, new(0.1960784f, 0.2313726f, 0.345098f)),
            new("EvenNewerZealand", 0, new(0.7169812f, 0.6184399f, 0.5512638f)),
            new("Sydney", 23, new(0.282353f, 0.2039216f, 0.3215686f)),
            new("KualaLimpur", 0, new(0.09019608f, 0.04705882f, 0.1333333f)),
            new("Himalayas", 0, new(0.8039216f, 0.7789315f, 0.5411765f, 0.7882353f)),
            new("Egypt", 0, new(0.1960784f, 0.2313726f, 0.345098f)),
            new("Paris", 0, new(0.08235294f, 0.1215686f, 0.1529412f)),
            new("SeaWall", 0, new(0.3333333f, 0.3333333f, 0.3333333f)),
            new("Rio", 0, new(0.1490196f, 0.2392157f, 0.3215686f)),
            new("Andes", 0, new(1, 0.6156863f, 0, 0.3568628f)),
            new("Sanfran", 0, new(0.282353f, 0.227451f, 0.6039216f, 0.1529412f)),
            new(null, 0, Colour.White),
            new("China", 0, new(0.427451f, 0.4823529f, 0.5411765f)),
            new("Himalayas", 0, new(1, 0.6941177f, 0, 0.3137255f), FlipX: true),
            new("Dubai", 0, Colour.White),
            new("Dubai", 0, Colour.White),
            new("London", 0, new(0.7803922f, 0.5803922f, 0.4862745f, 0.2235294f)),
            new(null, 0, Colour.White),
            new("NYC", 0, new(0, 0, 0)),
            new(null, 0, Colour.White),
            new("TwinCityFlotilla", 0, new(0.06790674f, 0.103556f, 0.1320755f)),
            new("BlimpCity", 0, new(0, 0, 0, 0.7137255f)),
            new("Russia", 0, new(0.01960784f, 0.01176471f, 0.01176471f)),
            new(null, 0, Colour.White),
            new("FightClub", 0, new(0.0627451f, 0.09411765f, 0.1254902f)),
            new(null, 0, Colour.White),
            new("EvenNewerZealand", 0, new(0.1882353f, 0.2784314f, 0.4078431f), FlipX: true),
            new("Junkyard", 0, new(0.2156863f, 0.2117647f, 0.2470588f)),
            new("Antarctica", 0, new(0.631675f, 0.7289388f, 0.8018868f)),
            new("Shantyflot", 0, Colour.White),
            new("CapeTown", 0, new(0.2392157f, 0.1843137f, 0.3215686f)),
            new("TableMountain", 0, new(0.1501869f, 0.1964908f, 0.2358491f)),
            new("Surrounded", 0, new(0.01960784f, 0.01176471f, 0.01176471f)),
            new("SeaWall", 0, new(0.7647059f, 0.5803922f, 0.4862745f)),
            new("UACUltimate", 0, new(0.0627451f, 0.09411765f, 0.1254902f)),
            new("OzPenitentiaryRock", 23, new(0.1960784f, 0.2313726f, 0.345098f)),
            new("Wreckyards", 0, new(0.282353f, 0.2039216f, 0.3215686f)),
            new(null, 0, new(0.01960784f, 0.01176471f, 0.01176471f)),
            new("SeaWall", 0, new(0.1882353f, 0.2784314f, 0.4078431f), FlipX: true),
            new("UACHQ", 0, new(0.01960784f, 0.01176471f, 0.01176471f)),
            new("OzPenitentiaryRock", 0, new(0.0627451f, 0.09411765f, 0.1254902f)),
        ];

        // Holds level numbers, not positions in Levels: the 3 means Levels[2]. In levels that are
        // not listed, the opponent opens the exchange. The local function below captures this
        // array, so it has to be assigned before the first call.
        int[] levelsWherePlayerTalksFirst = [3, 5, 7, 9, 15, 17, 18, 21, 22, 25, 29, 36, 39];
        // Reads Levels back through its getter, so this assignment has to stay after the one that
        // fills it. Putting level 1 in front moves each level to the index that equals its number,
        // giving 41 entries in step with LevelBackgrounds. Entry 0 still carries the number 1, as
        // it is made from the same level.
        LevelTrashTalk =
        [
            CreateTrashTalk(Levels[0]),
            .. Levels.Select(CreateTrashTalk),
        ];

        // Takes number and captain from the level, so changing a captain in Levels changes who
        // taunts as well. Level 36 yields captain 24 with the player first; level 32 yields
        // captain 1 with the opponent first, as 32 is not in the array.
        TrashTalkData CreateTrashTalk(Level level) =>
            new(level.Num, level.Captain, levelsWherePlayerTalksFirst.Contains(level.Num), "level");
    }
}
