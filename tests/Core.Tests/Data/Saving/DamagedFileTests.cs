using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine.Tests;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Data.Saving;

public sealed partial class DamagedFileTests : HostFixture
{
    private const int NumOfFiles = 2000;

    private static readonly string[] WrongValues =
        ["null", "-1", "9999", "99999999999999999999", "1e300", "\"x\"", "true", "[]", "{}", "[null]", "{\"Kind\":\"File\"}"];

    private static readonly string[] HugeValues =
    [
        $"\"{new string('x', 1_000_000)}\"",
        $"[{string.Join(',', Enumerable.Range(0, 100_000))}]",
        new string('[', 100_000) + new string(']', 100_000),
    ];

    private readonly Random _random = new(7);

    private string SavePath => Host.Folder.PathOf("GameModel.iwms");

    [Fact]
    public void AnyDamageLeavesAWorkingGameAndTheOldFile()
    {
        DataProvider.Initialise();
        FullGame.Complete(DataProvider.GameModel);
        byte[] whole = SavedGameFormat.Write(DataProvider.GameModel);
        int refused = 0;
        for (int i = 0; i < NumOfFiles; i++)
        {
            byte[] damaged = Damage(whole, i);
            File.WriteAllBytes(SavePath, damaged);
            int errorsBefore = Errors.Count();

            DataProvider.Initialise();
            PlayOn(i);

            string[] kept = Directory.GetFiles(Host.Folder.Path, "*.unreadable-*");
            Assert.Equal(Errors.Count() - errorsBefore, kept.Length);
            if (kept.Length > 0)
            {
                refused++;
                Assert.StartsWith($"The saved game {SavePath} can't be used: ", Errors.Last().Text);
                Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(kept)));
                File.Delete(kept[0]);
            }

            File.Delete(SavePath + ".bak");
        }

        Assert.InRange(refused, NumOfFiles / 2, NumOfFiles);
    }

    [Fact]
    public void TheBackupStepsInAndOutlastsTheNextSave()
    {
        for (int coins = 1; coins <= 2; coins++)
        {
            DataProvider.Initialise();
            DataProvider.GameModel.Coins = coins;
            DataProvider.SaveGame();
        }

        File.WriteAllText(SavePath, "");
        DataProvider.Initialise();
        Assert.Equal(1, DataProvider.GameModel.Coins);

        DataProvider.SaveGame();
        Assert.True(File.Exists(SavePath + ".bak"));
        Assert.Single(Directory.GetFiles(Host.Folder.Path, "GameModel.iwms.unreadable-*"));
    }

    /// <summary>As a virus scanner does on Windows.</summary>
    [Fact]
    public void ASaveWaitsForWhoeverHoldsItsFileForAMoment()
    {
        DataProvider.Initialise();
        DirectoryInfo obstacle = Directory.CreateDirectory(SavePath + ".tmp");
        Thread removal = new(() =>
        {
            Thread.Sleep(50);
            obstacle.Delete();
        });
        removal.Start();
        Assert.True(DataProvider.TrySaveGame());
        removal.Join();

        Host.Preferences.Set("Key", "value");
        string preferences = Host.Folder.PathOf("preferences.json");
        obstacle = Directory.CreateDirectory(preferences + ".tmp");
        Host.Preferences.Save();
        Assert.Single(Errors);
        obstacle.Delete();
        Host.Preferences.Save(isLast: true);
        Assert.Contains("value", File.ReadAllText(preferences));
    }

    [Fact]
    public void ALostGameIsToldAndItsFilesAreKept()
    {
        foreach (string path in new[] { SavePath, SavePath + ".bak" })
            File.WriteAllText(path, "x");
        DataProvider.Initialise();
        Assert.True(DataProvider.HasLostSavedGame);
        DataProvider.SaveGame();
        Assert.Equal(2, Directory.GetFiles(Host.Folder.Path, "*.unreadable-*").Length);

        DataProvider.Initialise();
        Assert.False(DataProvider.HasLostSavedGame);
    }

    [Fact]
    public void AHugeFileIsNotRead()
    {
        using (FileStream file = File.Create(SavePath))
            file.SetLength(1L << 40);
        DataProvider.Initialise();
        DataProvider.SaveGame();
        Assert.Contains("It is too large.", Assert.Single(Errors).Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFirstSaveCountsEvenIfItWasInterrupted(bool isWhole)
    {
        DataProvider.Initialise();
        DataProvider.GameModel.Coins = 3;
        byte[] file = SavedGameFormat.Write(DataProvider.GameModel);
        File.WriteAllBytes(SavePath + ".tmp", file[..^(isWhole ? 0 : 9)]);

        DataProvider.Initialise();
        Assert.Equal(isWhole ? 3 : 50, DataProvider.GameModel.Coins);
        Assert.False(File.Exists(SavePath + ".tmp"));
    }

    [GeneratedRegex("""(?<=")\w+(?=":)""")]
    private static partial Regex Names { get; }

    /// <summary>The later kinds have a checksum that fits, as if somebody had made the file.</summary>
    private byte[] Damage(byte[] whole, int number)
    {
        string text = Encoding.UTF8.GetString(whole.AsSpan(whole.AsSpan().IndexOf((byte)'\n') + 1));
        return (number % 5) switch
        {
            0 => whole[.._random.Next(whole.Length)],
            1 => FlipABit(whole),
            2 => Seal(SwapAName(text)),
            _ => Seal(SwapAValue(text, number % 50 == 4 ? Pick(HugeValues) : Pick(WrongValues))),
        };

        static byte[] Seal(string json) => SavedGameFormat.Seal(Encoding.UTF8.GetBytes(json));
    }

    private T Pick<T>(IReadOnlyList<T> items) => items[_random.Next(items.Count)];

    private byte[] FlipABit(byte[] whole)
    {
        byte[] flipped = [.. whole];
        flipped[_random.Next(whole.Length)] ^= (byte)(1 << _random.Next(8));
        return flipped;
    }

    private string SwapAName(string json)
    {
        MatchCollection names = Names.Matches(json);
        Match name = Pick(names);
        return json.Remove(name.Index, name.Length).Insert(name.Index, Pick(names).Value);
    }

    /// <summary>Replaces a number, a text or a whole list or object, at any depth.</summary>
    private string SwapAValue(string json, string other)
    {
        const string Mark = "swapped";

        JsonNode root = JsonNode.Parse(json)!;
        JsonNode node = Pick(ChildrenOf(root));
        while (ChildrenOf(node) is { Count: > 0 } children && _random.Next(5) > 0)
            node = Pick(children);
        node.ReplaceWith(Mark);
        return root.ToJsonString().Replace($"\"{Mark}\"", other);

        static List<JsonNode> ChildrenOf(JsonNode parent) => parent switch
        {
            JsonObject members => [.. members.Select(member => member.Value).OfType<JsonNode>()],
            JsonArray items => [.. items.OfType<JsonNode>()],
            _ => [],
        };
    }

    /// <summary>Does what players do, and finds it in the next run.</summary>
    private static void PlayOn(int coins)
    {
        GameModel game = DataProvider.GameModel;
        AssertFitForBattle(game);
        game.Coins = coins;
        game.AddCompletedLevel(new CompletedLevel(1, Difficulty.Hard));
        for (int slot = 0; slot < LoadoutPresetService.SlotCount; slot++)
        {
            LoadoutPresetService.TryApplySlot(game, slot, out _);
            AssertFitForBattle(game);
        }

        LoadoutPresetService.SaveCurrentLoadoutToSlot(game, 1);
        Assert.Equal(LoadoutPresetApplyResult.Success, LoadoutPresetService.TryApplySlot(game, 1, out _));
        DataProvider.SaveGame();

        DataProvider.Initialise();
        Assert.Equal(coins, DataProvider.GameModel.Coins);
    }

    private static void AssertFitForBattle(GameModel game)
    {
        Loadout loadout = game.PlayerLoadout;
        Assert.Empty(game.UnlockedHulls.Append(loadout.Hull).Except(Hulls.AllKeys));
        Assert.Empty(game.UnlockedBuildings.Concat(loadout.SelectedBuildings.Values.SelectMany(keys => keys)).Except(Buildings.AllKeys));
        Assert.Empty(game.UnlockedUnits.Concat(loadout.SelectedUnits.Values.SelectMany(keys => keys)).Except(Units.AllKeys));
        Assert.Contains(loadout.CurrentCaptain, CaptainExos.AllKeys);
        Assert.InRange(loadout.SelectedBodykit, -1, StaticData.Bodykits.Count - 1);
        Assert.Equal(Loadout.NumOfHeckles, loadout.CurrentHeckles.Count(heckle => heckle is >= 0 and < StaticData.NUM_OF_HECKLES));
    }
}
