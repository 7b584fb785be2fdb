using System.Text.Json.Serialization;
using Ironwake.Content;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static.Strategies;
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.UI.Sound;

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

    /// <summary>The side quests by their numbers, which start at 0.</summary>
    public static IReadOnlyList<SideQuestData> SideQuests { get => Built(field); private set; }

    /// <summary>The horizons of the side quests.</summary>
    public static IReadOnlyList<BackgroundImageStats> SideQuestBackgrounds { get => Built(field); private set; }

    /// <summary>The taunts before the side quests' battles.</summary>
    public static IReadOnlyList<TrashTalkData> SideQuestTrashTalk { get => Built(field); private set; }

    /// <summary>How the computer plays the campaign's levels.</summary>
    public static ILevelStrategies Strategies { get => Built(field); private set; }

    /// <summary>How the computer plays the side quests.</summary>
    public static ILevelStrategies SideQuestStrategies { get => Built(field); private set; }

    internal static IReadOnlyList<BattleRow> LevelRows { get => Built(field); private set; }

    internal static IReadOnlyList<BattleRow> SideQuestRows { get => Built(field); private set; }

    private static void BuildLevels()
    {
        LevelTable table = ContentRows.Read<LevelTable>(Catalogue, "Levels");
        IReadOnlyList<BattleRow> rows = table.Levels;
        LevelRows = rows;
        Levels =
        [
            .. rows.Select(row => new Level(
                row.Num, row.Hull, row.Music, row.Sky, row.Captain, row.HasSequencer, row.HasCustomDialogue)),
        ];
        LevelBackgrounds = [table.TutorialHorizon.ToStats(), .. rows.Select(row => row.Horizon.ToStats())];
        LevelTrashTalk = [.. rows.Take(1).Concat(rows).Select(row => row.CreateTrashTalk("level"))];
        Strategies = new LevelStrategies();
    }

    private static void BuildSideQuests()
    {
        IReadOnlyList<SideQuestRow> rows = ContentRows.Read<SideQuestTable>(Catalogue, "SideQuests").SideQuests;
        SideQuestRows = rows;
        SideQuests =
        [
            .. rows.Select(row => new SideQuestData(
                row.Num, row.Hull, row.Captain, row.RequiredLevel, row.RequiredSideQuest, row.Music, row.Sky,
                row.PlayerTalksFirst, row.HasSequencer, row.HasCustomDialogue)),
        ];
        SideQuestBackgrounds = [.. rows.Select(row => row.Horizon.ToStats())];
        SideQuestTrashTalk = [.. rows.Select(row => row.CreateTrashTalk("sideQuest"))];
        SideQuestStrategies = new SideQuestStrategies();
    }

    private sealed record LevelTable(HorizonRow TutorialHorizon, IReadOnlyList<BattleRow> Levels) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized() => BattleRow.RequireNumbers(Levels, "levels", first: 1, NUM_OF_LEVELS);
    }

    private sealed record SideQuestTable(IReadOnlyList<SideQuestRow> SideQuests) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized() => BattleRow.RequireNumbers(SideQuests, "sideQuests", first: 0, NUM_OF_SIDEQUESTS);
    }
}

/// <summary>A battle against the computer.</summary>
internal record BattleRow : IJsonOnDeserialized
{
    /// <summary>The number that saved games know it by.</summary>
    public required int Num { get; init; }

    /// <summary>The enemy's cruiser.</summary>
    public required HullKey Hull { get; init; }

    /// <summary>The enemy's captain, by number.</summary>
    public required CaptainExoKey Captain { get; init; }

    /// <summary>One of <see cref="SoundKeys.Music.Background"/>.</summary>
    public required SoundKeyPair Music { get; init; }

    /// <summary>One of <see cref="SkyMaterials"/>.</summary>
    public required string Sky { get; init; }

    public HorizonRow Horizon { get; init; } = new();

    /// <summary>In which order the computer builds: a name from BuildOrders.json.</summary>
    public required string BuildOrder { get; init; }

    /// <summary>With what it attacks, the most urgent first.</summary>
    public required IReadOnlyList<OffensiveRequest> Attacks { get; init; }

    /// <summary>Ultra buildings that it never builds here.</summary>
    public IReadOnlyList<BuildingKey> BannedUltras { get; init; } = [];

    /// <summary>Whether the player opens the exchange of taunts before the battle.</summary>
    public bool PlayerTalksFirst { get; init; }

    /// <summary>Whether a script runs in the battle.</summary>
    public bool HasSequencer { get; init; }

    /// <summary>Whether the captains talk by radio during the battle.</summary>
    public bool HasCustomDialogue { get; init; }

    /// <summary>Refuses a list whose rows don't stand where their numbers say.</summary>
    public static void RequireNumbers(IReadOnlyList<BattleRow> rows, string field, int first, int count)
    {
        RowFaults.Require(rows.Count == count, field, $"must have {count} rows, as StaticData says");
        for (int i = 0; i < count; i++)
            RowFaults.Require(rows[i].Num == first + i, $"{field}[{i}].num", $"must be {first + i}");
    }

    public Strategy CreateStrategy() =>
        new(StaticBuildOrders.Find(BuildOrder)!, Attacks.Select(attack => new OffensiveRequest(attack)), BannedUltras);

    /// <param name="textKeyPrefix">Comes before the number in the texts' keys.</param>
    public TrashTalkData CreateTrashTalk(string textKeyPrefix) => new(Num, Captain, PlayerTalksFirst, textKeyPrefix);

    void IJsonOnDeserialized.OnDeserialized()
    {
        RowFaults.Require(SkyMaterials.All.Contains(Sky), "sky", $"must be one of {string.Join(", ", SkyMaterials.All)}");
        RowFaults.Require(StaticBuildOrders.Find(BuildOrder) is not null, "buildOrder", "must be in BuildOrders.json");
        RowFaults.RequireAny(Attacks, "attacks");
    }
}

internal sealed record SideQuestRow : BattleRow
{
    /// <summary>How many campaign levels must be open; 95 for never.</summary>
    public required int RequiredLevel { get; init; }

    /// <summary>The side quest that must be won first, or -1.</summary>
    public int RequiredSideQuest { get; init; } = -1;
}

/// <summary>What stands on the horizon; nothing unless there is a picture.</summary>
internal sealed record HorizonRow(string? Picture = null, float XInM = 0, bool IsFlipped = false)
{
    public Colour Colour { get; init; } = Colour.White;

    public BackgroundImageStats ToStats() => new(Picture, XInM, Colour, IsFlipped);
}
