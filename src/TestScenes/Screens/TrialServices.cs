using Ironwake.Engine.Storage;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Services;
using Ironwake.Services.Hosting;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The real online services, empty and on a free port, for as long as this exists.</summary>
internal sealed class TrialServices : SceneComponent
{
    private const int PauseInMs = 20;

    private readonly PersistentFolder _folder = PersistentFolder.Temporary();
    private readonly ServicesHost _host;
    private readonly OnlineClient _client;

    public TrialServices()
    {
        _host = Task.Run(() => ServicesHost.StartAsync("http://127.0.0.1:0", new ServicesOptions { DataFolder = _folder.Path })).Result;
        _client = new OnlineClient(_host.Addresses[0], _folder);
        _client.Initialise("production").Forget("Initialising the services");
        OnlineServices.Current = _client;
    }

    /// <remarks>Without a window, frames go so fast that every limit would run out before the server has answered.</remarks>
    protected override void OnFrame()
    {
        if (_client.IsBusy)
            Thread.Sleep(PauseInMs);
    }

    protected override void OnGone()
    {
        OnlineServices.Reset();
        _client.Dispose();
        Task.Run(() => _host.DisposeAsync().AsTask()).Wait();
        Directory.Delete(_folder.Path, recursive: true);
    }
}
