using System.Collections.Concurrent;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.Online;
using Ironwake.Online.Client;

namespace Ironwake.Services.Tests.Playing;

/// <summary>A game without scenes that is signed in to a real server.</summary>
public abstract class OnlineGameFixture : HostFixture
{
    private readonly ConcurrentQueue<string> _warnings = new();

    protected OnlineGameFixture() => Log.Written += NoteWarning;

    protected static GameModel Game => DataProvider.GameModel;

    protected static IOnlineServices Services => OnlineServices.Current;

    protected TestServer Server { get; } = new();

    protected IEnumerable<string> Warnings => _warnings;

    public override void Dispose()
    {
        Log.Written -= NoteWarning;
        Server.Dispose();
        OnlineServices.Reset();
        StaticData.Reset();
        base.Dispose();
    }

    /// <summary>Starts the game as its menus do. All devices are one player's.</summary>
    protected void Start(string device, bool isOnline = true)
    {
        TakeMainThread();
        OnlineServices.Reset();
        if (isOnline)
            OnlineServices.Current = Finish(Server.SignIn());
        DataProvider.Initialise(device);
        Finish(DataProvider.IsFirstRunNoLocalSave ? DataProvider.TryAutoCloudLoadForNewDevice() : DataProvider.TryRecoverFromCloudIfLocalLooksFresh());
        DataProvider.ReleaseBootCloudRecoveryDeferral();
    }

    protected T Finish<T>(Task<T> task)
    {
        Finish((Task)task);
        return task.Result;
    }

    /// <summary>Waits for a task, and for the requests that it has left behind.</summary>
    protected void Finish(Task task)
    {
        Server.AdvanceUntil(Host, () => task.IsCompleted && Services is not OnlineClient { IsBusy: true });
        task.GetAwaiter().GetResult();
    }

    protected bool Upload() => Finish(DataProvider.SaveGameUploadNowAsync());

    protected void PutRecord(string json, string key = "GameModel") => Finish(Services.Save.Put(new Dictionary<string, string> { [key] = json }));

    protected string GetRecord() => Finish(Services.Save.Load(["GameModel"]))["GameModel"];

    private void NoteWarning(LogLine line)
    {
        if (line.Level != LogLevel.Information)
            _warnings.Enqueue(line.Text);
    }
}
