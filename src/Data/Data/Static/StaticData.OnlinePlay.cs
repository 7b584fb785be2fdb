/*
 * Holds the tables for online battles and decides whether a device may host one. BuildOnlinePlay
 * fills all of it: the arenas by map, their costs and prizes by number, and the three limits. The
 * first argument of each PvPLevel is the index of its row in Arenas, so the two tables have to
 * change together. The hosting check reads the limits afresh on each call, so it belongs after the
 * build and follows any later change to them.
 */
using Ironwake.Engine;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils.PlatformAbstractions;
using static Ironwake.Data.Static.SoundKeys.Music;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    public static IReadOnlyDictionary<Map, PvPLevel> PvPLevels { get => Built(field); private set; }

    /// <summary>What battles cost and pay, by the number of the <see cref="PvPLevel"/>. Number 0 is empty.</summary>
    public static IReadOnlyList<Arena> Arenas { get => Built(field); set; }

    /// <summary>A device must have more processor cores than this to host an online battle.</summary>
    public static int MinCPUCores { get; set; }

    /// <summary>Its processor must also be faster than this, in MHz.</summary>
    public static int MinCPUFrequency { get; set; }

    /// <summary>The longest way to another player's device that an online battle puts up with.</summary>
    public static int MaxLatency { get; set; }

    /// <summary>Whether this device is good enough to host an online battle.</summary>
    public static bool MeetsMinCPURequirements() =>
        MeetsMinCPURequirements(Environment.ProcessorCount, ProcessorInfo.ReadFrequencyInMHz());

    /// <summary>
    /// Takes the readings as arguments, so the rule can be run on given numbers; the public
    /// overload passes in those of the real device.
    /// </summary>
    internal static bool MeetsMinCPURequirements(int numOfCores, int frequencyInMHz)
    {
        // A reading below 1 counts as unknown, and one unknown is enough to let the device host:
        // (8, 0) passes whatever the limits are. Without this exit a 0 would fail the strict
        // comparison below, even against a limit of 0.
        if (numOfCores < 1 || frequencyInMHz < 1)
        {
            Log.Information("CPU info not available — allowing by default");
            return true;
        }

        // Both comparisons are strict and both must hold. With limits of 4 cores and 2000 MHz, 4
        // cores at 3000 MHz give false, while 5 cores at 2001 MHz give true.
        bool isGoodEnough = numOfCores > MinCPUCores && frequencyInMHz > MinCPUFrequency;
        Log.Information($"CPU Cores: {numOfCores}, Freq: {frequencyInMHz} MHz → Meets CPU Req: {isGoodEnough}");
        return isGoodEnough;
    }

    private static void BuildOnlinePlay()
    {
        // The numbers run from 1 to 9 in the order of the rows in Arenas, whose empty row 0 keeps
        // the two in step. NuclearDome has number 5, so it costs 3 coins, pays 4 coins, 400
        // credits and 1 nuke, and consoles the loser with 1 nuke.
        PvPLevels = new Dictionary<Map, PvPLevel>
        {
            [Map.PracticeWreckyards] = new(
                1,
                Background.Bobby,
                SkyMaterials.Midday,
                new("Wreckyards", 0, new(0.1960784f, 0.2313726f, 0.345098f))),
            [Map.OzPenitentiary] = new(
                2,
                Background.Juggernaut,
                SkyMaterials.Purple,
                new("Oz", 0, new(0.282353f, 0.2039216f, 0.3215686f))),
            [Map.SanFranciscoFightClub] = new(
                3,
                Background.Experimental,
                SkyMaterials.Dusk,
                new("FightClub", 0, new(0.09019608f, 0.04705882f, 0.1333333f))),
            [Map.UACBattleNight] = new(
                4,
                Background.Nothing,
                SkyMaterials.Cold,
                new("UACBattleNight", 0, new(0.8039216f, 0.7789315f, 0.5411765f, 0.7882353f))),
            [Map.NuclearDome] = new(
                5,
                Background.Confusion,
                SkyMaterials.Midday,
                new("NuclearDome", 0, new(0.1960784f, 0.2313726f, 0.345098f))),
            [Map.UACArena] = new(
                6,
                Background.Sleeper,
                SkyMaterials.Midnight,
                new("UACArena", 0, new(0.08235294f, 0.1215686f, 0.1529412f))),
            [Map.RioBattlesport] = new(
                7,
                Background.Bobby,
                SkyMaterials.Sunrise,
                new("Rio", 0, new(0.3333333f, 0.3333333f, 0.3333333f))),
            [Map.UACUltimate] = new(
                8,
                Background.Nothing,
                SkyMaterials.Cold,
                new("UACUltimate", 0, new(0.8039216f, 0.7789315f, 0.5411765f, 0.7882353f))),
            [Map.MercenaryOne] = new(
                9,
                Background.Fortress,
                SkyMaterials.Morning,
                new("MercenaryOne", 0, new(0.7169812f, 0.6184399f, 0.5512638f))),
        };

        // Price in coins and credits; prize in coins, credits and nukes; consolation in credits and nukes.
        Arenas =
        [
            default,
            new("PracticeWreckyards", 0, 0, 0, 100, 0, 0, 0),
            new("OzPenitentiary", 0, 0, 1, 0, 0, 0, 0),
            new("SanFranciscoFightClub", 1, 0, 3, 500, 0, 0, 0),
            new("UACBattleNight", 0, 100, 0, 500, 0, 0, 0),
            new("NuclearDome", 3, 0, 4, 400, 1, 0, 1),
            new("UACArena", 0, 1500, 0, 400, 0, 0, 0),
            new("RioBattlesport", 10, 0, 15, 2000, 0, 2000, 0),
            new("UACUltimate", 10000, 0, 0, 20000, 0, 0, 0),
            new("MercenaryOne", 50, 0, 0, 50000, 1, 0, 0),
        ];
        // With limits of 0 every known reading passes, because it is at least 1. The setters are
        // public, so other code can raise the limits, but another run of this build puts them back
        // to 0.
        MinCPUCores = 0;
        MinCPUFrequency = 0;
        MaxLatency = 0;
    }
}
