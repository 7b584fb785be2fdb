using System.Text.Json.Nodes;
using Ironwake.Content.Layouts;
using Ironwake.Content.Layouts.Screens;
using Ironwake.Content.Tests.Menus;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.Services.Tests;
using Ironwake.Utils;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Content.Tests.Tools;

public sealed class DiagnosticsTests : MenusFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheProbeBuysTheWholeCatalogue(bool isOnline)
    {
        using TestServer server = new();
        if (isOnline)
            OnlineServices.Current = server.CreateClient();
        Host.TakeMainThread();
        Host.Scenes.LoadAsync(GameScenes.First).Forget("The game");
        server.AdvanceUntil(Host, () => ScreensSceneGod.Instance is { OnlineBootstrapAttempted: true });

        AgentPurchaseProbe.RunAndQuitAsync().Forget("The probe");
        server.AdvanceUntil(Host, () => Host.HasQuit);

        string report = File.ReadAllText(LoadoutTimingDebugLog.GetLogFilePath());
        Assert.Contains("purchase_probe_pass", report);
        Assert.Contains($"server={isOnline}", report);
        Assert.Equal((StaticData.Heckles.Count, 100_000, 100_000), (Game.PurchasedHeckles.Count, Game.Coins, Game.Credits));
    }

    [Fact]
    public void EveryStageOfLoadingIsTimed()
    {
        Host.TakeMainThread();
        Task loading = PrefabCache.EnsureBattleEntryReadyAsync();
        RunUntil(() => loading.IsCompleted, seconds: 60);

        List<string> messages = [.. File.ReadLines(LoadoutTimingDebugLog.GetLogFilePath()).Select(line => $"{JsonNode.Parse(line)!["message"]}")];
        Assert.Equal(
            ["preload_started", "hub_ready", "hub_completed", "navigation_ready", "battle_ready"],
            messages.Where(message => !message.StartsWith("category_done_", StringComparison.Ordinal)));
        Assert.Contains("category_done_Hulls", messages);
    }

    [Fact]
    public void NoLogGrowsWithoutBound()
    {
        string longText = new('x', LogFile.MaxSizeInBytes / 4);
        for (int i = 0; i < 40; i++)
            AgentDebugLogger.Log("here", longText, "H1", "run", dataJson: null);

        Assert.InRange(new DirectoryInfo(Host.Folder.Path).GetFiles("debug-015a15*").Sum(file => file.Length), 1, 3 * LogFile.MaxSizeInBytes);
        Assert.Equal("{}", JsonNode.Parse(File.ReadLines(AgentDebugLogger.LogPath).Last())!["data"]!.ToJsonString());
    }

    [Fact]
    public void TheLastLinesAboutLobbiesAreExported()
    {
        DeviceDebugLog.Reset("second run");
        DeviceDebugLog.Log("H1", "Boot", "nothing of lobbies", null);
        Assert.Null(DeviceDebugLog.ExportPvpDiagnostics("export.txt", maxLines: 2, copyToClipboard: true));

        for (int attempt = 0; attempt < 3; attempt++)
            DeviceDebugLog.Log("H1", "Lobby", "LobbyNotFound", new { attempt });
        string path = DeviceDebugLog.ExportPvpDiagnostics("export.txt", maxLines: 2, copyToClipboard: true)!;

        Assert.Equal(["second run 1", "second run 2"], File.ReadLines(path).Select(line => JsonNode.Parse(line)!).Select(
            record => $"{record["runId"]} {record["data"]!["attempt"]}"));
        Assert.Equal(File.ReadAllText(path), Host.Window.ClipboardText);
        Assert.Null(DeviceDebugLog.ExportPvpDiagnostics("../export.txt", maxLines: 2, copyToClipboard: false));
    }

    [Fact]
    public void ErrorsFromAnyThreadReachTheReporterOnTheNextFrame()
    {
        StartGame();
        List<string> recorded = [];
        BetaCrashReporter.Instance!.NonFatalRecorded += logEvent => recorded.Add(logEvent.Message);
        string installId = BetaCrashReporter.Instance.InstallId;

        Thread worker = new(() => Log.Error("sunk"));
        worker.Start();
        worker.Join();
        Log.Warning("damp");
        BetaCrashReporter.SetCustomKey(" ", "nothing");
        BetaCrashReporter.SetCustomKey("level", "3");
        Host.Advance();

        Assert.Equal(["sunk"], recorded);
        Assert.Equal(["level"], BetaCrashReporter.Instance.CustomKeys.Keys);
        TakeErrors();
        RestartGame();
        Assert.Equal(installId, BetaCrashReporter.Instance.InstallId);
    }

    [Fact]
    public void TheAdminPanelRemovesItself()
    {
        AdminPanel panel = AdminPanelLayout.Build(Host.Scenes.Active.AddCanvas("Canvas"), isKept: false);
        Host.Advance();

        Assert.False(panel.Exists());
        Assert.False(Player.Shows("AddMoney"));
    }

    [Theory]
    [InlineData("AddMoney RemoveMoney RemoveMoney ShowEconomyStatus", "Coins: 36\nCredits: 0")]
    [InlineData("ResetToState TestCloudSave TestCloudLoad ClearCredits ShowPlayerStatus", "Level: 31")]
    [InlineData("UnlockEverything UnlockEverything", "40 levels, 34 side quests, 0 hulls, 0 buildings, 0 units, 0 exos")]
    [InlineData("UnlockEverything UnlockVariants", "5 new variants added (total: 378/378)")]
    [InlineData("UnlockVariants ResetVariants", "378 variants removed")]
    [InlineData("UnlockExos ResetExos", "Total exos: 1")]
    [InlineData("UnlockHeckles ResetHeckles", "Total purchased: 3")]
    [InlineData("UnlockBodykits ResetBodykits", "Total: 1")]
    [InlineData("Reset ShowBattleLogPath ClearBattleLog", "No battle log file found to clear.")]
    [InlineData("ShowStartupTraceLog", "Startup trace (2 lines). Approx span: 2.5s")]
    [InlineData("ShowRelevantLogs", "Relevant logs (1 lines) (PVP filtered)")]
    [InlineData("ShowRelevantLogs", "LastStage: joining")]
    public void ItsCommandsWork(string commands, string expected)
    {
        Run(1);
        DeviceDebugLog.Log("H1", "Boot", "begun", null);
        Run(2.5f);
        DeviceDebugLog.Log("PVP-PRIV-JOIN", "Lobby", "failed", null);
        DeviceDebugLog.MarkStage("joining");
        AdminPanel panel = AdminPanelLayout.Build(Host.Scenes.Active.AddCanvas("Canvas"), isKept: true);
        Host.Advance();
        panel.Show();

        foreach (string command in commands.Split(' '))
            Player.Click(command);

        Assert.Contains(expected, panel.OverlayText.Text);
    }

    [Fact]
    public void ASimulatedVictoryIsReckonedAndLogged()
    {
        StartGame();
        AdminPanelLayout.Build(Host.Scenes.Active.AddCanvas("Canvas"), isKept: true).SimulatePvEWin();
        WaitForScene(SceneNames.DESTRUCTION_SCENE);

        string log = File.ReadAllText(AdminPanel.BattleLogPath);
        Assert.Contains("SelectedLevel: 31\nNumOfLevelsCompleted: 30\n", log);
        Assert.Contains("  CreateDamageCounter(4500, 10) // Buildings\n  CreateTimeCounter(115.0f) // PlayedTime\n", log);
    }
}
