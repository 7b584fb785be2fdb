using System.Collections.Specialized;
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine.Input;
using Ironwake.Engine.Tests;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Data.Saving;

public sealed class SavedGameTests : HostFixture
{
    private string SavePath => Host.Folder.PathOf("GameModel.iwms");

    [Fact]
    public void EverythingComesBack()
    {
        DataProvider.Initialise();
        FullGame.Complete(DataProvider.GameModel);
        DataProvider.SaveGame();
        byte[] before = SavedGameFormat.Write(DataProvider.GameModel);

        DataProvider.Initialise();
        GameModel game = DataProvider.GameModel;
        Assert.Equal(1, game.SaveSequence);
        AssertHoldsAllOf(Parse(before), Parse(SavedGameFormat.Write(game)), "");
        Assert.True(float.IsNaN(game.GauntletRun!.CachedEpm));
        Assert.Equal(Units.Bomber, game.GauntletRun.Deck[1].Key);
        Assert.Equal(
            ["Factory", "Defence", "Offence", "Tactical", "Ultra"],
            game.GetQuickLoadoutPreset(4)!.BuildingsToCategories!.Keys);
        Assert.Empty(Errors);
    }

    /// <summary>A class or field that got another name would lose what players have in it.</summary>
    [Fact]
    public void GamesOfReleasedVersionsStayReadable()
    {
        using Stream file = Assembly.GetExecutingAssembly().GetManifestResourceStream("7.1.0.json")!;
        using MemoryStream content = new();
        file.CopyTo(content);
        GameModel game = SavedGameFormat.Read(SavedGameFormat.Seal(content.ToArray()));
        AssertHoldsAllOf(Parse(SavedGameFormat.Seal(content.ToArray())), Parse(SavedGameFormat.Write(game)), "");
    }

    [Fact]
    public void ASettingThatAFileLacksHasItsDefault()
    {
        JsonNode game = JsonNode.Parse(Parse(SavedGameFormat.Write(StaticData.InitialGameModel)).GetRawText())!;
        foreach ((string owner, string field) in new[] { ("Settings", "AmbientVolume"), ("Settings", "ShowToolTips"), ("Hotkeys", "Overview") })
            Assert.True(game[owner]!.AsObject().Remove(field));
        game["Settings"]!["OpenToChallenge"] = false;
        Assert.True(game["Settings"]!.AsObject().Remove("_version"));

        GameModel loaded = SavedGameFormat.Read(SavedGameFormat.Seal(Encoding.UTF8.GetBytes(game.ToJsonString())));
        Assert.Equal((0.5f, true, KeyCode.X), (loaded.Settings.AmbientVolume, loaded.Settings.ShowToolTips, loaded.Hotkeys.Overview));

        // Without a version it comes from before players could choose this.
        Assert.True(loaded.Settings.OpenToChallenge);
    }

    [Fact]
    public void ANewPlayerIsSavedAtOnceWhileOffline()
    {
        DataProvider.Initialise();
        Assert.True(DataProvider.IsFirstRunNoLocalSave);
        DataProvider.GameModel.PlayerName = "Nell";
        DataProvider.SettingsManager.MusicVolume = 0.25f;
        DataProvider.SettingsManager.Save();

        DataProvider.Initialise();
        Assert.False(DataProvider.IsFirstRunNoLocalSave);
        Assert.Equal("Nell", DataProvider.GameModel.PlayerName);
        Assert.Equal(0.25f, DataProvider.SettingsManager.MusicVolume);
    }

    [Fact]
    public void AFolderThatIsGoneComesBackWithTheNextSave()
    {
        DataProvider.Initialise();
        Directory.Delete(Host.Folder.Path, recursive: true);
        Assert.True(DataProvider.TrySaveGame());
        Assert.True(File.Exists(SavePath));
    }

    [Fact]
    public void TheFirstRunEndsWhenTheStartIsOver()
    {
        DataProvider.Initialise();
        DataProvider.ReleaseBootCloudRecoveryDeferral();
        Assert.False(DataProvider.IsFirstRunNoLocalSave);
    }

    [Fact]
    public void PlayersWithAnotherSuffixHaveGamesOfTheirOwn()
    {
        DataProvider.Initialise(" ../b 2/ü ");
        DataProvider.SaveGame();
        Assert.True(File.Exists(Host.Folder.PathOf("GameModel____b_2_ü.iwms")));

        DataProvider.Initialise(" ");
        Assert.True(DataProvider.IsFirstRunNoLocalSave);
    }

    [Fact]
    public void ASaveHandsOutTheLootOfAllLevelsButTheLast()
    {
        DataProvider.Initialise();
        for (int level = 1; level <= 3; level++)
            DataProvider.GameModel.AddCompletedLevel(new CompletedLevel(level, default));
        DataProvider.SaveGame();

        Assert.Contains(Buildings.Mortar, DataProvider.GameModel.UnlockedBuildings);
        Assert.DoesNotContain(Hulls.Raptor, DataProvider.GameModel.UnlockedHulls);
    }

    [Fact]
    public void AScreenThatFailsOverNewLootCostsNoSave()
    {
        GameModel game = SaveAndLoad(game =>
        {
            INotifyCollectionChanged news = game.NewBuildings.Items;
            news.CollectionChanged += (_, _) => throw new InvalidOperationException();
            for (int level = 1; level <= 2; level++)
                game.AddCompletedLevel(new CompletedLevel(level, default));
        });
        Assert.Equal(2, game.NumOfLevelsCompleted);
        Assert.Single(Errors);
    }

    [Fact]
    public void TrialVersionsGamesAreTakenOverTheLatestFirst()
    {
        foreach ((string name, int coins) in new[] { ("GameModelBeta", 7), ("GameModelExperimental", 8) })
        {
            DataProvider.Initialise();
            DataProvider.GameModel.Coins = coins;
            DataProvider.SaveGame();
            string path = Host.Folder.PathOf(name + ".iwms");
            File.Move(SavePath, path);
            File.SetLastWriteTimeUtc(path, DateTime.UnixEpoch.AddDays(coins));
        }

        DataProvider.Initialise();
        DataProvider.SaveGame();
        Assert.Equal(8, DataProvider.GameModel.Coins);
        Assert.Equal(3, Directory.GetFiles(Host.Folder.Path, "*.iwms").Length);
    }

    [Fact]
    public void NumbersOutOfBoundsCostNobodyAGame()
    {
        GameModel game = SaveAndLoad(game =>
        {
            game.Credits = -350;
            game.Coins = 5_000_000_000;
        });
        Assert.Equal((0, 1_000_000_000), (game.Credits, game.Coins));
        Assert.Empty(Errors);
    }

    [Fact]
    public void VariantsInUseAreOwned() =>
        Assert.Equal([12], SaveAndLoad(game => game.PlayerLoadout.SelectedVariants = [12]).PurchasedVariants);

    private static JsonElement Parse(byte[] file) =>
        JsonDocument.Parse(file.AsMemory(file.AsSpan().IndexOf((byte)'\n') + 1)).RootElement;

    private static void AssertHoldsAllOf(JsonElement old, JsonElement present, string place)
    {
        Assert.True(old.ValueKind == present.ValueKind, $"{place} has become {present.ValueKind}.");
        if (old.ValueKind == JsonValueKind.Object)
        {
            foreach (JsonProperty member in old.EnumerateObject())
            {
                bool isThere = present.TryGetProperty(member.Name, out JsonElement value);
                Assert.True(isThere, $"{place}.{member.Name} is lost.");
                AssertHoldsAllOf(member.Value, value, $"{place}.{member.Name}");
            }
        }
        else if (old.ValueKind == JsonValueKind.Array)
        {
            Assert.Equal(old.GetArrayLength(), present.GetArrayLength());
            for (int i = 0; i < old.GetArrayLength(); i++)
                AssertHoldsAllOf(old[i], present[i], $"{place}[{i}]");
        }
        else
        {
            Assert.True(old.ToString() == present.ToString(), $"{place} has changed from {old} to {present}.");
        }
    }

    private static GameModel SaveAndLoad(Action<GameModel> change)
    {
        DataProvider.Initialise();
        change(DataProvider.GameModel);
        DataProvider.SaveGame();
        DataProvider.Initialise();
        return DataProvider.GameModel;
    }
}
