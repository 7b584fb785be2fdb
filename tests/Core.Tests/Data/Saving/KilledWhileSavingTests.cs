using System.Diagnostics;
using System.Globalization;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Storage;
using Ironwake.Engine.Tests;

namespace Ironwake.Tests.Data.Saving;

public sealed class KilledWhileSavingTests : HostFixture
{
    private const int NumOfSaves = 500;
    private const int MostSavesBeforeAKill = 50;

    /// <summary>Runs as a program of its own, saves again and again, and says so each time.</summary>
    internal static void Main(string[] arguments)
    {
        using GameHost host = new(new HostOptions { Folder = new PersistentFolder(arguments[0]) });
        using IDisposable claim = Serializer.TryLock(host.Folder) ?? throw new IOException("The saved game is in use.");
        DataProvider.Initialise();
        FullGame.Complete(DataProvider.GameModel);
        for (int i = 0; i < NumOfSaves; i++)
        {
            DataProvider.GameModel.Coins++;
            DataProvider.SaveGame();
            Console.WriteLine(DataProvider.GameModel.Coins);
        }
    }

    [Fact]
    public void TheLastSaveIsThereWheneverTheProgramEnds()
    {
        Random random = new();
        for (int total = 0, saves; total < NumOfSaves; total += saves)
        {
            saves = random.Next(1, MostSavesBeforeAKill);
            long saved = SaveUntilKilled(saves, TimeSpan.FromMilliseconds(2 * random.NextDouble()));
            DataProvider.Initialise();
            Assert.False(DataProvider.IsFirstRunNoLocalSave);
            Assert.InRange(DataProvider.GameModel.Coins, saved, saved + 1);
            Assert.Equal(StaticData.NUM_OF_LEVELS, DataProvider.GameModel.NumOfLevelsCompleted);
        }

        Assert.Empty(Errors);
    }

    [Fact]
    public void ASavedGameBelongsToOneProgramAtATime()
    {
        using (Serializer.TryLock(Host.Folder))
        {
            Assert.Null(Serializer.TryLock(Host.Folder));
            using IDisposable? ofAnotherPlayer = Serializer.TryLock(Host.Folder, "guest");
            Assert.NotNull(ofAnotherPlayer);
        }

        using IDisposable? afterwards = Serializer.TryLock(Host.Folder);
        Assert.NotNull(afterwards);
    }

    /// <summary>Returns the last number that the program said it had saved.</summary>
    /// <param name="delay">Spreads the kills over all the steps of a save.</param>
    private long SaveUntilKilled(int saves, TimeSpan delay)
    {
        ProcessStartInfo start = new("dotnet", [typeof(KilledWhileSavingTests).Assembly.Location, Host.Folder.Path])
        {
            RedirectStandardOutput = true,
        };
        using Process program = Process.Start(start)!;
        string last = "";
        for (int i = 0; i < saves; i++)
            last = program.StandardOutput.ReadLine()!;
        for (long begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin) < delay;)
            Thread.SpinWait(1);
        program.Kill();
        program.WaitForExit();
        while (program.StandardOutput.ReadLine() is { } line)
            last = line;
        return long.Parse(last, CultureInfo.InvariantCulture);
    }
}
