/*
 * Measures what starting the embedded services costs the main thread, and how long the player
 * waits until signed in. ThreadClock gives the thread's own share of the setup and of the call
 * that begins the sign-in, while Stopwatch gives the whole wait. The sign-in runs on as a task
 * while this thread pumps its queue.
 */
using System.Diagnostics;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Online.Client;
using Ironwake.Services;
using Ironwake.Services.Hosting;

namespace Ironwake.Bench.Services;

/// <summary>What the game's own services cost its main thread. Run it alone: only the first start in a process is a true one.</summary>
internal sealed class EmbeddedServicesBenchmark : IBenchmark
{
    public string Name => "embedded";

    public void Run(Table table)
    {
        using GameHost host = new();
        host.TakeMainThread();
        StaticData.Initialise();

        double before = ThreadClock.NowInMs;
        ServicesOptions options = new() { DataFolder = host.Folder.Path, Purchases = ShopItemKind.CreatePurchaseDefinitions() };
        using EmbeddedServices services = new(() => options, host.Folder.PathOf("services"));
        using OnlineClient client = new(services.Address, host.Folder, prepareServer: services.EnsureStarted);
        client.Initialise("production").Forget("Initialising");
        table.Add("own services, main thread before the first screen", ThreadClock.NowInMs - before, "ms");

        (long start, before) = (Stopwatch.GetTimestamp(), ThreadClock.NowInMs);
        Task signIn = client.SignIn.SignInAnonymously();
        table.Add("  main thread for the sign-in behind it", ThreadClock.NowInMs - before, "ms");
        // Pumps instead of blocking, so that work posted to the main thread gets done while the
        // sign-in is under way. The sleep keeps the loop from spinning.
        for (; !signIn.IsCompleted; Thread.Sleep(1))
            host.MainThread.Pump();
        // The task has ended by now; Wait only throws if it failed.
        signIn.Wait();
        table.Add("  until they run and the player is signed in", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
    }
}
