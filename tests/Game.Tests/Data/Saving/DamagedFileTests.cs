using System.Text;
using System.Text.RegularExpressions;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Saving;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Tests;

namespace Ironwake.Tests.Data.Saving;

public sealed partial class DamagedFileTests : HostFixture
{
    private const int NumOfFiles = 200;

    private static readonly string[] WrongValues =
        ["null", "-1", "99999999999999999999", "1e300", "\"x\"", "true", "[]", "{}", "[null]", "{\"Kind\":\"File\"}"];

    private readonly Random _random = new(7);

    private string SavePath => Host.Folder.PathOf("GameModel.iwms");

    [Fact]
    public void Any_damage_leaves_a_working_game_and_the_old_file()
    {
        DataProvider.Initialise();
        FullGame.Complete(DataProvider.GameModel);
        byte[] whole = SavedGameFormat.Write(DataProvider.GameModel);
        int refused = 0;
        for (int i = 0; i < NumOfFiles; i++)
        {
            byte[] damaged = Damage(whole, kind: i % 4);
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
    public void The_backup_steps_in_and_outlasts_the_next_save()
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

    [Fact]
    public void A_huge_file_is_not_read()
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
    public void The_first_save_counts_even_if_it_was_interrupted(bool isWhole)
    {
        DataProvider.Initialise();
        DataProvider.GameModel.Coins = 3;
        byte[] file = SavedGameFormat.Write(DataProvider.GameModel);
        File.WriteAllBytes(SavePath + ".tmp", file[..^(isWhole ? 0 : 9)]);

        DataProvider.Initialise();
        Assert.Equal(isWhole ? 3 : 50, DataProvider.GameModel.Coins);
        Assert.False(File.Exists(SavePath + ".tmp"));
    }

    [GeneratedRegex("""(?<=":)(-?\d+|"[^"]*"|true|false|null)(?=[,}])""")]
    private static partial Regex Values { get; }

    [GeneratedRegex("""(?<=")\w+(?=":)""")]
    private static partial Regex Names { get; }

    private byte[] Damage(byte[] whole, int kind)
    {
        if (kind == 0)
            return whole[.._random.Next(whole.Length)];
        if (kind == 1)
        {
            byte[] flipped = [.. whole];
            flipped[_random.Next(whole.Length)] ^= (byte)(1 << _random.Next(8));
            return flipped;
        }

        // The rest has a checksum that fits, as if somebody had made the file.
        string text = Encoding.UTF8.GetString(whole.AsSpan(whole.AsSpan().IndexOf((byte)'\n') + 1));
        MatchCollection matches = kind == 2 ? Values.Matches(text) : Names.Matches(text);
        Match match = matches[_random.Next(matches.Count)];
        string other = kind == 2
            ? WrongValues[_random.Next(WrongValues.Length)]
            : matches[_random.Next(matches.Count)].Value;
        text = text.Remove(match.Index, match.Length).Insert(match.Index, other);
        return SavedGameFormat.Seal(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Does what players do, and finds it in the next run.</summary>
    private static void PlayOn(int coins)
    {
        GameModel game = DataProvider.GameModel;
        game.Coins = coins;
        game.AddCompletedLevel(new CompletedLevel(1, Difficulty.Hard));
        LoadoutPresetService.SaveCurrentLoadoutToSlot(game, 1);
        Assert.Equal(LoadoutPresetApplyResult.Success, LoadoutPresetService.TryApplySlot(game, 1, out _));
        DataProvider.SaveGame();

        DataProvider.Initialise();
        Assert.Equal(coins, DataProvider.GameModel.Coins);
    }
}
