using System.Text.Json.Serialization;
using Ironwake.Content;
using Ironwake.Engine;
using Ironwake.PvP.Matchplay;
using Ironwake.UI.Sound;
using Ironwake.Utils.PlatformAbstractions;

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

    internal static bool MeetsMinCPURequirements(int numOfCores, int frequencyInMHz)
    {
        if (numOfCores < 1 || frequencyInMHz < 1)
        {
            Log.Information("CPU info not available — allowing by default");
            return true;
        }

        bool isGoodEnough = numOfCores > MinCPUCores && frequencyInMHz > MinCPUFrequency;
        Log.Information($"CPU Cores: {numOfCores}, Freq: {frequencyInMHz} MHz → Meets CPU Req: {isGoodEnough}");
        return isGoodEnough;
    }

    private static void BuildOnlinePlay()
    {
        IReadOnlyList<ArenaRow> rows = ContentRows.Read<ArenaTable>(Catalogue, "Arenas").Arenas;
        PvPLevels = rows.ToDictionary(
            row => row.Map,
            row => new PvPLevel((int)row.Map + 1, row.Music, row.Sky, row.Horizon.ToStats()));
        Arenas = [default, .. rows.Select(row => row.ToArena())];
        MinCPUCores = 0;
        MinCPUFrequency = 0;
        MaxLatency = 0;
    }

    private sealed record ArenaTable(IReadOnlyList<ArenaRow> Arenas) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized()
        {
            RowFaults.Require(Arenas.Count == NUM_OF_PvPLEVELS, "arenas", $"must have {NUM_OF_PvPLEVELS} rows, as StaticData says");
            foreach ((int place, ArenaRow row) in Arenas.Index())
                RowFaults.Require((int)row.Map == place, $"arenas[{place}].map", $"must be {(Map)place}");
        }
    }

    /// <summary>A place of online battles, and what they cost and pay there.</summary>
    private sealed record ArenaRow
    {
        public required Map Map { get; init; }

        public required SoundKeyPair Music { get; init; }

        /// <summary>One of <see cref="SkyMaterials"/>.</summary>
        public required string Sky { get; init; }

        public required HorizonRow Horizon { get; init; }

        public int CostCoins { get; init; }

        public int CostCredits { get; init; }

        public int PrizeCoins { get; init; }

        public int PrizeCredits { get; init; }

        public int PrizeNukes { get; init; }

        public int ConsolationCredits { get; init; }

        public int ConsolationNukes { get; init; }

        public Arena ToArena() => new(
            Map.ToString(), CostCoins, CostCredits, PrizeCoins, PrizeCredits, PrizeNukes, ConsolationCredits, ConsolationNukes);
    }
}
