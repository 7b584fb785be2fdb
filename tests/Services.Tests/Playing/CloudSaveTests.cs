using System.Text.Json.Nodes;
using Ironwake.Achievements;
using Ironwake.Data;
using Ironwake.Data.Cloud;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Online;
using Ironwake.Tests.Data.Saving;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using NSubstitute;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Services.Tests.Playing;

/// <summary>Nothing is lost.</summary>
public sealed class CloudSaveTests : OnlineGameFixture
{
    [Fact]
    public void ANewDeviceGetsEverythingButTheSettings()
    {
        Start("a");
        FullGame.Complete(Game);
        (Game.PlayerName, Game.Coins, Game.LifetimeDestructionScore, Game.Settings.Language) = ("Nell", 777, 5000, "Deutsch (de)");
        Game.PlayerLoadout.Hull = Hulls.Raptor;
        AchievementService.Instance.CatchUpFromSave();
        Assert.True(Upload());
        string before = Describe();

        Start("b");
        Assert.Equal(before, Describe());
        Assert.Null(Game.Settings.Language);
        Start("b", isOnline: false);
        Assert.Equal(before, Describe());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TwoSavesThatWentOnOfflineMergeToTheBetterOfBoth()
    {
        Start("a");
        Win(1, Difficulty.Normal, score: 100);
        Upload();
        Start("b");

        Start("a", isOnline: false);
        Win(1, Difficulty.Harder, score: 50);
        Game.AddCompletedSideQuest(new CompletedLevel(3, Difficulty.Hard));
        Game.AddExo(7);
        DataProvider.SaveGame();
        Start("b", isOnline: false);
        Win(2, Difficulty.Hard, score: 300);
        Game.AddBodykit(4);
        DataProvider.SaveGame();

        foreach (string device in (string[])["a", "b", "a", "b"])
        {
            Start(device);
            Assert.True(Upload());
        }

        foreach (string device in (string[])["a", "b"])
        {
            Start(device, isOnline: false);
            Assert.Equal([new(1, Difficulty.Harder), new CompletedLevel(2, Difficulty.Hard)], Game.CompletedLevels.Take(2));
            Assert.True(Game.IsSideQuestCompleted(3) && Game.PurchasedExos.Contains(7) && Game.PurchasedBodykits.Contains(4));
            Assert.Equal(400, Game.LifetimeDestructionScore);
            Assert.Empty(Game.UnlockedBuildings.Except(Game.PlayerLoadout.Buildings.Selectable));
        }
    }

    [Fact]
    public void WhoeverDestroyedMoreLeavesTheOthersWinningsInTheCloud()
    {
        Start("b");
        Win(1, Difficulty.Hard, score: 900);
        Assert.True(Upload());

        Start("a");
        Assert.True(Upload());
        Start("b", isOnline: false);
        Win(2, Difficulty.Hard, score: 900);
        DataProvider.SaveGame();

        Start("a");
        Game.AddCompletedSideQuest(new CompletedLevel(3, Difficulty.Hard));
        Game.AddExo(7);
        Assert.True(Upload());
        Start("b");
        Assert.True(Upload());

        // The third device hears of neither in any other way.
        Start("c");
        Assert.Equal((2, 1800), (Game.NumOfLevelsCompleted, Game.LifetimeDestructionScore));
        Assert.True(Game.IsSideQuestCompleted(3) && Game.PurchasedExos.Contains(7));
    }

    [Fact]
    public void QuickLoadoutsOutliveADeviceThatUsesAnotherOne()
    {
        Start("a");
        Win(1, Difficulty.Hard, score: 10);
        foreach (HullKey hull in (HullKey[])[Hulls.Raptor, Hulls.Eagle])
            Game.AddUnlockedHull(hull);
        Choose(slot: 0, Hulls.Raptor);
        Choose(slot: 1, Hulls.Eagle);
        Upload();
        Start("b");
        Assert.Equal((1, Hulls.Eagle), (Game.ActiveQuickLoadoutSlot, Game.PlayerLoadout.Hull));

        Choose(slot: 0, Hulls.Raptor);
        Upload();
        foreach (string device in (string[])["a", "b", "a"])
        {
            Start(device);
            Assert.True(Upload());
            Assert.Equal(["Raptor", "Eagle"], Game.QuickLoadoutPresets.Take(2).Select(preset => preset.HullPrefabName));
        }

        static void Choose(int slot, HullKey hull)
        {
            (Game.ActiveQuickLoadoutSlot, Game.PlayerLoadout.Hull) = (slot, hull);
            DataProvider.SaveGame();
        }
    }

    [Fact]
    public void AnOldRecordIsPaidForOnce()
    {
        Start("a");
        Win(1, Difficulty.Hard, score: 10);
        for (int i = 0; i < 2; i++)
        {
            PutRecord("""{ "_saveVersion": 640, "_purchasedVariants": [1, 2] }""");
            Assert.True(Finish(DataProvider.TryManualCloudRestoreAsync()));
        }

        Assert.Equal(2000, Game.Credits);
    }

    [Theory]
    [InlineData(1, 10, 50)]
    [InlineData(1, 99, 900)]
    [InlineData(0, 10, 900)]
    public void SpentCoinsComeBackOnlyFromANewerRecordOrIntoANewGame(int numOfLevels, int cloudSequence, int coins)
    {
        Start("a");
        if (numOfLevels > 0)
            Win(1, Difficulty.Normal, score: 1);
        Game.SaveSequence = 12;
        PutRecord($$"""{ "_saveVersion": 701000, "_saveSequence": {{cloudSequence}}, "_coins": 900 }""");
        Assert.True(Finish(DataProvider.TryManualCloudRestoreAsync()));
        Assert.Equal(coins, Game.Coins);
    }

    [Fact]
    public void WhatABeginnerHasSpentOfflineStaysSpent()
    {
        Start("a");
        Assert.True(Upload());
        Start("a", isOnline: false);
        Game.Coins -= 15;
        DataProvider.SaveGame();

        Start("a");
        Assert.True(Finish(DataProvider.TryManualCloudRestoreAsync()));
        Assert.Equal(35, Game.Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCoinsOfALostGameComeBackHoweverLongTheNewOneWasPlayedOffline(bool hasWon)
    {
        Start("a");
        (Game.Coins, Game.LifetimeDestructionScore) = (600, 1000);
        Assert.True(Upload());
        foreach (string file in Directory.GetFiles(Host.Folder.Path, "*_a.iwms*"))
            File.Delete(file);

        Start("a", isOnline: false);
        if (hasWon)
            Win(1, Difficulty.Normal, score: 10);
        for (int i = 0; i < 40; i++)
            DataProvider.SaveGame();

        Start("a");
        Assert.True(Upload());
        Assert.Equal(600, Game.Coins);
    }

    [Theory]
    [InlineData("{ broken", CloudLoadOutcome.Error, null)]
    [InlineData("""{ "_coins": "many" }""", CloudLoadOutcome.Error, null)]
    [InlineData("null", CloudLoadOutcome.Invalid, "null_model")]
    [InlineData("""{ "_saveVersion": 9900000, "_coins": 1 }""", CloudLoadOutcome.Invalid, "unknown_version")]
    [InlineData("""{ "_coins": -5, "credits": 2000000000 }""", CloudLoadOutcome.Invalid, "credits_out_of_range")]
    [InlineData("""{ "_coins": -5 }""", CloudLoadOutcome.Invalid, "coins_negative")]
    [InlineData("""{ "_coins": 1, "_saveSequence": 9223372036854775807 }""", CloudLoadOutcome.Invalid, "sequence_out_of_range")]
    public void ADamagedRecordIsRefusedAndNotOverwritten(string json, CloudLoadOutcome outcome, string? reason)
    {
        Start("a");
        PutRecord(json);
        string before = Describe();

        Assert.False(Finish(DataProvider.TryManualCloudRestoreAsync()));
        Assert.Equal((outcome, reason), (DataProvider.LastCloudLoadOutcome, DataProvider.LastCloudLoadInvalidReason));
        Assert.Contains(Warnings, line => line.Contains("CloudLoad"));
        Assert.Equal(before, Describe());
        Assert.False(Upload());
        Assert.Equal(json, GetRecord());
    }

    [Fact]
    public void OfAHostileRecordOnlyWhatTheCatalogueKnowsGetsIn()
    {
        Start("a");
        PutRecord("""
            {
              "_saveVersion": 701000, "_saveSequence": 50, "_lastSaveTimestamp": 5, "_currentHullKey": "../../etc", "_currentCaptain": "../x",
              "_levelsCompleted": { "3": 2, "0": 1, "-4": 1, "99": 1, "2": 77 }, "_sideQuestsCompleted": { "500": 1 },
              "_unlockedHulls": [null, "Nessie", " raptor "], "_unlockedBuildings": { "../Moon": "Ultra", "mortar ": "Ultras", "AntiAirTurret": null },
              "_buildLimits": { "Defense": { "AirTurret": "x" }, "Defence": { "AirTurret": "y" }, "Odd": null },
              "_purchasedExos": [-1, 9999, 3], "_purchasedVariants": [9999], "_selectedVariants": [9999], "_currentHeckles": [9999],
              "_currentBodykit": 12, "_quickLoadoutPresets": [null, { "hullPrefabName": "Nessie", "buildingsToCategories": { "a": null } }],
              "_activeQuickLoadoutSlot": 7
            }
            """);
        Assert.True(Finish(DataProvider.TryManualCloudRestoreAsync()));
        Assert.True(Upload());

        Start("a", isOnline: false);
        Assert.Equal(Enumerable.Range(1, Game.NumOfLevelsCompleted), Game.CompletedLevels.Select(level => level.LevelNum));
        Assert.Equal(Difficulty.Hard, Game.CompletedLevels[2].HardestDifficulty);
        Assert.Empty(Game.CompletedSideQuests);
        Assert.Equal([0, 3], Game.PurchasedExos);
        Assert.Empty(Game.PurchasedVariants);
        Assert.Contains(Hulls.Raptor, Game.UnlockedHulls);
        Assert.Contains(Buildings.Mortar, Game.UnlockedBuildings);
        Assert.Equal((Hulls.Trident, "CaptainExo000", -1), (Game.PlayerLoadout.Hull, Game.PlayerLoadout.CurrentCaptain.PrefabName, Game.PlayerLoadout.SelectedBodykit));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnOldRecordIsBroughtUpToDateAtNoCostToThisDevice()
    {
        Start("a");
        FullGame.Complete(Game);
        Game.ForgetIncompatibleParts();
        int numOfVariants = Game.PurchasedVariants.Count;
        PutRecord("""{ "saveVersion": 640, "playerName": "Nell", "_playerName": "", "levelsCompleted": { "35": 3 }, "purchasedVariants": [1, 2] }""", "SaveGameModel");

        Assert.True(Finish(DataProvider.TryManualCloudRestoreAsync()));
        Assert.Equal(("Nell", 40, numOfVariants, 2000), (Game.PlayerName, Game.NumOfLevelsCompleted, Game.PurchasedVariants.Count, Game.Credits));
        Assert.Contains(new CompletedLevel(3, Difficulty.Harder), Game.CompletedSideQuests);
    }

    [Fact]
    public void TheRecordKeepsItsFormatAndCanBePouredIntoAnotherGame()
    {
        Start("a", isOnline: false);
        Win(1, Difficulty.Hard, score: 9);
        Game.PlayerLoadout.CurrentHeckles = [4, 9, 17];
        DataProvider.SaveGame();
        string json = Serializer.SerializeGameModel(new SaveGameModel(Game));
        Assert.StartsWith("""{"_saveVersion":701000,""", json);
        Assert.All(
            (string[])["\"_levelsCompleted\":{\"1\":2}", "\"_buildLimits\":{\"Factory\":{", "\"_currentBodykit\":-1", "\"_purchasedVariants\":[]",
                "\"hullPrefabName\":null", "\"IsEmpty\":true"],
            part => Assert.Contains(part, json));
        Assert.DoesNotContain("_credits", json);

        Start("b", isOnline: false);
        Serializer.DeserializeGameModel(json)!.AssignSaveToGameModel(Game);
        Assert.Equal((1, 9), (Game.NumOfLevelsCompleted, Game.LifetimeDestructionScore));
        Assert.Equal([4, 9, 17], Game.PlayerLoadout.CurrentHeckles);
    }

    [Theory]
    [InlineData("down", false)]
    [InlineData("silent", false)]
    [InlineData("<html>", false)]
    [InlineData("""{ "GameModel": null }""", false)]
    [InlineData("restarted", true)]
    [InlineData("emptied", true)]
    public void NoServerCostsThePlayerAnything(string trouble, bool uploads)
    {
        Start("a");
        Win(1, Difficulty.Hard, score: 10);
        Upload();
        Start("a");
        using IDisposable? impostor = Cause(trouble);

        Win(2, Difficulty.Hard, score: 10);
        Assert.Equal(uploads, Upload());
        Finish(DataProvider.TryManualCloudRestoreAsync());
        Finish(DataProvider.FetchConfigs());
        Assert.True(Finish(DataProvider.PurchaseHeckle(279)));

        Start("a", isOnline: false);
        Assert.Equal((2, 35, true), (Game.NumOfLevelsCompleted, Game.Coins, Game.PurchasedHeckles.Contains(279)));
    }

    [Fact]
    public void UploadsAreThrottledAndAFlushSendsWhatTheyLeft()
    {
        Start("a");
        Advance(600);
        DataProvider.SaveGame();
        Server.AdvanceUntil(Host, () => Finish(Services.Save.Keys()).Count > 0);
        Game.Coins = 61;
        DataProvider.RequestSaveGameDebounced(0.2f);
        DataProvider.RequestSaveGameDebounced(0.2f);
        Finish(Host.Delay(TimeSpan.FromSeconds(1)));
        Assert.Equal(2, Game.SaveSequence);
        Assert.Contains("\"_coins\":50", GetRecord());

        Finish(DataProvider.FlushCloudSaveIfDirty());
        Assert.Contains("\"_coins\":61", GetRecord());
    }

    [Fact]
    public void WhoStartsAgainBeforeTheFirstVictoryFindsEverythingAsItWas()
    {
        Start("a");
        Game.PlayerName = "Nell";
        Assert.True(Upload());
        string before = Describe();

        Start("a");
        Assert.Equal(before, Describe());
        Assert.Empty(Warnings);
    }

    [Fact]
    public void ANewGameWaitsForTheCloudButNotBeyondAQuitOrRealProgress()
    {
        TakeMainThread();
        OnlineServices.Current = Server.CreateClient();
        DataProvider.Initialise("quits");
        DataProvider.SaveGame();
        Assert.Empty(Directory.GetFiles(Host.Folder.Path, "*.iwms"));
        Finish(DataProvider.FlushCloudSaveIfDirty());

        DataProvider.Initialise("wins");
        Win(1, Difficulty.Hard, score: 10);
        DataProvider.SaveGame();
        Assert.Equal(2, Directory.GetFiles(Host.Folder.Path, "*.iwms").Length);
    }

    [Fact]
    public void ALinkAndAChallengeThatWereLeftInTheRecordAreTakenOver()
    {
        Start("a");
        Win(1, Difficulty.Hard, score: 10);
        (Game.PendingLinkCode, Game.LinkCodeExpiry) = ("CODE", 300);
        Assert.True(Upload());
        PutRecord("""{ "_discordUserId": "7", "_discordUsername": "nell", "_incomingChallengeLobbyCode": "ABC", "_challengeExpiry": 300, """ + GetRecord()[1..]);

        Start("a");
        Win(2, Difficulty.Hard, score: 10);
        Assert.True(Finish(DataProvider.BackgroundCloudSaveAsync()));
        Assert.Equal(("nell", null, "ABC"), (Game.DiscordUsername, Game.PendingLinkCode, Game.IncomingChallengeLobbyCode));
    }

    [Fact]
    public void TheGeneralClientKeepsAnyValueAndGivesDefaultsWhenTheServerIsSilent()
    {
        Start("a");
        CloudSaveWrapper client = new();
        Finish(client.Save(("one", 1), ("text", "plain")));
        Assert.Equal([1, 0], Finish(client.Load<int>("one", "missing")));
        Assert.True(Finish(client.DoesCloudSaveExistAsync("text")));
        Finish(client.DeleteAll());
        Assert.Empty(Finish(Services.Save.Keys()));

        Cause("silent");
        Assert.Null(Finish(new CloudSaveWrapper().Load<string>("text")));
    }

    private static void Win(int level, Difficulty difficulty, int score)
    {
        Game.AddCompletedLevel(new CompletedLevel(level, difficulty));
        Game.LifetimeDestructionScore += score;
    }

    /// <summary>All progress, without the count and time of saves.</summary>
    private static string Describe()
    {
        SaveGameModel record = new(Game) { SaveSequence = 0, LastSaveTimestamp = 0 };
        record.PurchasedHeckles!.Sort();
        return JsonNode.Parse(Serializer.SerializeGameModel(record))!.ToString();
    }

    private IDisposable? Cause(string trouble)
    {
        if (trouble is "restarted" or "emptied")
        {
            Server.Restart(losesData: trouble == "emptied");
            return null;
        }

        Server.Stop();
        if (trouble == "silent")
            OnlineServices.Current = CreateSilentServices();
        return trouble is "down" or "silent" ? null : Task.Run(() => AnswerEverythingWith(trouble)).Result;
    }

    private static IOnlineServices CreateSilentServices()
    {
        IOnlineServices silent = Substitute.For<IOnlineServices>();
        silent.State.Returns(ServicesState.Initialised);
        silent.SignIn.IsSignedIn.Returns(true);
        silent.Save.Load([]).ReturnsForAnyArgs(new TaskCompletionSource<Dictionary<string, string>>().Task);
        silent.Economy.Sync().Returns(new TaskCompletionSource().Task);
        return silent;
    }

    private async Task<WebApplication> AnswerEverythingWith(string nonsense)
    {
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseUrls(Server.Address.ToString());
        WebApplication app = builder.Build();
        app.Run(context => context.Response.WriteAsync(nonsense));
        await app.StartAsync();
        return app;
    }
}
