using System.Text;
using System.Text.Json.Nodes;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine.Input;
using Ironwake.Engine.Tests;

namespace Ironwake.Tests.Data.Saving;

/// <summary>Saved games that this version, or this run, didn't write.</summary>
public sealed class ForeignSaveTests : HostFixture
{
    private string SavePath => Host.Folder.PathOf("GameModel.iwms");

    [Theory]
    [InlineData("")]
    [InlineData(".bak")]
    public void AGameOfANewerVersionIsPlayedAndItsFileIsKept(string ending)
    {
        File.WriteAllText(SavePath, "damaged");
        byte[] newer = WriteFullGame(SavePath + ending, game =>
        {
            game["SaveVersion"] = SaveVersioning.CurrentSaveVersion + 1;
            game["Submarines"] = 3;
        });

        StartAndSaveOften();
        StartAndSaveOften();

        Assert.Equal(StaticData.NUM_OF_LEVELS, DataProvider.GameModel.NumOfLevelsCompleted);
        Assert.Equal(newer, File.ReadAllBytes(Assert.Single(Directory.GetFiles(Host.Folder.Path, "*.newer-*"))));
    }

    [Fact]
    public void ABackupWithoutItsFileOutlastsTheNewGame()
    {
        byte[] earlier = WriteFullGame(SavePath + ".bak", _ => { });

        StartAndSaveOften();

        Assert.Equal(0, DataProvider.GameModel.NumOfLevelsCompleted);
        Assert.Equal(earlier, File.ReadAllBytes(Assert.Single(Directory.GetFiles(Host.Folder.Path, "*.earlier-*"))));
    }

    [Fact]
    public void AnUnknownNumberOfAnEnumerationCostsThatOneValue()
    {
        int perks = 0;
        WriteFullGame(SavePath, game =>
        {
            game["Hotkeys"]!["Overview"] = 330;
            game["Hotkeys"]!["Ultras"] = (int)KeyCode.U;
            game["Settings"]!["_displayMode"] = -1;
            game["Settings"]!["FullScreen"] = false;
            game["Settings"]!["AIDifficulty"] = 9;
            game["_completedLevels"]![0]!["HardestDifficulty"] = 9;
            game["_unlockedUnits"]![0]!["UnitCategory"] = 9;
            game["GauntletRun"]!["Perks"]![0]!["PerkType"] = 999;
            perks = game["GauntletRun"]!["Perks"]!.AsArray().Count;
        });

        DataProvider.Initialise();

        GameModel game = DataProvider.GameModel;
        Assert.Empty(Errors);
        Assert.Equal(StaticData.NUM_OF_LEVELS, game.NumOfLevelsCompleted);
        Assert.Equal((KeyCode.X, KeyCode.U), (game.Hotkeys.Overview, game.Hotkeys.Ultras));
        Assert.Equal((ScreenDisplayMode.Windowed, Difficulty.Hard), (game.Settings.DisplayMode, game.Settings.AIDifficulty));
        Assert.Contains(StaticPrefabKeys.Units.Bomber, game.UnlockedUnits);
        Assert.Equal(perks - 1, game.GauntletRun!.Perks.Count);
    }

    private static byte[] WriteFullGame(string path, Action<JsonNode> change)
    {
        StaticData.Initialise();
        GameModel game = StaticData.InitialGameModel;
        FullGame.Complete(game);
        game.SaveVersion = SaveVersioning.CurrentSaveVersion;
        JsonNode content = JsonNode.Parse(Encoding.UTF8.GetString(SavedGameFormat.Write(game)).Split('\n', 2)[1])!;
        change(content);
        byte[] file = SavedGameFormat.Seal(Encoding.UTF8.GetBytes(content.ToJsonString()));
        File.WriteAllBytes(path, file);
        return file;
    }

    private static void StartAndSaveOften()
    {
        DataProvider.Initialise();
        for (int i = 0; i < 3; i++)
            DataProvider.SaveGame();
    }
}
