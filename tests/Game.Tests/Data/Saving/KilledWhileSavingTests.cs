using System.Diagnostics;
using System.Globalization;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Storage;
using Ironwake.Engine.Tests;

namespace Ironwake.Tests.Data.Saving;

public sealed class KilledWhileSavingTests : HostFixture
{
    private const int Kills = 3;
    private const int SavesPerRun = 500;

    /// <summary>Runs as a program of its own, saves again and again, and says so each time.</summary>
    internal static void Main(string[] arguments)
    {
        using GameHost host = new(new HostOptions { Folder = new PersistentFolder(arguments[0]) });
        DataProvider.Initialise();
        FullGame.Complete(DataProvider.GameModel);
        for (int i = 0; i < SavesPerRun; i++)
        {
            DataProvider.GameModel.Coins++;
            DataProvider.SaveGame();
            Console.WriteLine(DataProvider.GameModel.Coins);
        }
    }

    [Fact]
    public void The_last_save_is_there_whenever_the_program_ends()
    {
        Random random = new();
        for (int i = 0; i < Kills; i++)
        {
            long saved = SaveUntilKilled(saves: random.Next(1, SavesPerRun));
            DataProvider.Initialise();
            Assert.False(DataProvider.IsFirstRunNoLocalSave);
            Assert.InRange(DataProvider.GameModel.Coins, saved, saved + 1);
        }

        Assert.Empty(Errors);
    }

    /// <summary>Returns the last number that the program said it had saved.</summary>
    private long SaveUntilKilled(int saves)
    {
        ProcessStartInfo start = new("dotnet", [typeof(KilledWhileSavingTests).Assembly.Location, Host.Folder.Path])
        {
            RedirectStandardOutput = true,
        };
        using Process program = Process.Start(start)!;
        string last = "";
        for (int i = 0; i < saves; i++)
            last = program.StandardOutput.ReadLine()!;
        program.Kill();
        program.WaitForExit();
        while (program.StandardOutput.ReadLine() is { } line)
            last = line;
        return long.Parse(last, CultureInfo.InvariantCulture);
    }
}
