using System.Globalization;
using Ironwake.Data;
using Ironwake.Data.BattleDialogue;
using Ironwake.Engine;

namespace Ironwake.Tests.Data;

public sealed class DocumentTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly List<string> _lines = [];

    public DocumentTests()
    {
        BattleDialogueDatabase.Reset();
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        _host.Dispose();
    }

    [Fact]
    public void DialogueIsReadTheSameEverywhereAndLosesOnlyBadRows()
    {
        const string csv = """
            BattleId,Order,Speaker,LocKey,TimeS,Event,EventValue,DurationS
            LV001,2, ENEMY ,"a,b",2.5,,0.3,
            LV001,1,player,first,,Enemy health below,0.5,3

            LV001,3,drone,lost,,,,
            LV001,4,enemy,lost
            LV001,99999999999,enemy,lost,,,,
            LV001,5,enemy,lost,"2,5",,,
            """;
        _host.Assets.Register(BattleDialogueDatabase.Address, () => csv.ReplaceLineEndings("\r\n"));
        CultureInfo before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            Assert.Equal(
                [
                    new("LV001", 1, DialogueSpeaker.Player, "first", null, DialogueEvent.EnemyHealthBelow, 0.5f, 3),
                    new("LV001", 2, DialogueSpeaker.Enemy, "a,b", 2.5f, null, null, 5),
                ],
                BattleDialogueDatabase.GetDialogueForBattle("LV001"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }

        Assert.Equal(3, _lines.Count);
        Assert.EndsWith("row 4: Invalid speaker: drone. Must be 'Player' or 'Enemy'", _lines[0]);
        Assert.False(BattleDialogueDatabase.HasDialogueForBattle("lv001"));
    }

    [Fact]
    public void WithoutATableCaptainsAreSilent()
    {
        Assert.Empty(BattleDialogueDatabase.GetDialogueForBattle("LV001"));
        Assert.Empty(BattleDialogueDatabase.GetDialogueForBattle("LV002"));
        Assert.Single(_lines);
    }

    [Fact]
    public void RemoteDocumentsSpellTheirKeysInSeveralWays()
    {
        Assert.Equal(
            new Arena("Rio", 10, 0, 15, 0, 0, 0, 0),
            RemoteDocument.Read<PvPConfig>(
                """{ "arenas": [{ "id": "Rio", "costcoins": 10, "prizecoins": 15 }] }""")!.Arenas![0]);
        Assert.Equal(
            new PvPSystemRequirements(2, 1500, 200),
            RemoteDocument.Read<PvPSysReqs>(
                """{ "PvPSystemReqs": { "MinCPUCores": 2, "MinCPUFreq": 1500, "MaxLatency": 200 } }""")!.PvPSystemReqs);
        Assert.Equal(
            "categories: category:\"shop\", enabled:True",
            RemoteDocument.Read<VirtualShopConfig>("""{ "categories": [{ "id": "shop", "enabledFlag": true }] }""")!.ToString());
        Assert.Null(RemoteDocument.Read<GameConfig>(" "));
    }

    private void Write(LogLine line) => _lines.Add(line.Text);
}
