using System.Diagnostics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Online;
using Ironwake.Tests.Data.Saving;

namespace Ironwake.Bench.Services;

/// <summary>How many of the largest saved games a server on SQLite takes. The budget is 1,000 a second.</summary>
internal sealed class CloudSaveBenchmark : IBenchmark
{
    private const int NumOfPlayers = 16;
    private const int SavesPerPlayer = 500;
    private const int NumOfSaves = NumOfPlayers * SavesPerPlayer;

    public string Name => "cloudSaves";

    public void Run(Table table) => Task.Run(() => RunAsync(table)).Wait();

    private static async Task RunAsync(Table table)
    {
        StaticData.Initialise();
        GameModel game = StaticData.InitialGameModel;
        FullGame.Complete(game);
        string record = Serializer.SerializeGameModel(new SaveGameModel(game));

        using ServerProcess server = new();
        List<ICloudSave> players = [];
        for (int i = 0; i < NumOfPlayers; i++)
            players.Add((await server.SignInNewPlayer()).Save);

        // The first round gives the compiler its time.
        await SaveAll();
        (long start, TimeSpan usedBefore) = (Stopwatch.GetTimestamp(), server.ProcessorTime);
        await SaveAll();
        table.Add($"cloud saves of {record.Length / 1000} kB", NumOfSaves / Stopwatch.GetElapsedTime(start).TotalSeconds, "a second");
        table.Add("  for each second of the server's processor time", NumOfSaves / (server.ProcessorTime - usedBefore).TotalSeconds, "saves");

        // No two are alike from end to end, or SQLite would leave the pages as they are.
        Task SaveAll() => Task.WhenAll(players.Select(async player =>
        {
            for (int i = 0; i < SavesPerPlayer; i++)
                await player.Put(new Dictionary<string, string> { ["GameModel"] = new string(' ', i % 7) + record });
        }));
    }
}
