using Ironwake.Data.Economy;
using Ironwake.Engine.Storage;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Services;
using Ironwake.Services.Hosting;

namespace Ironwake.Desktop;

/// <summary>Gives the game its online services: those of a server, or else its own. Nothing starts before the first request.</summary>
internal sealed class OnlineSetUp : IDisposable
{
    private readonly EmbeddedServices? _embedded;
    private readonly OnlineClient _client;

    /// <param name="saveSuffix">Each saved game of a folder has an account of its own, or the cloud would merge them.</param>
    public OnlineSetUp(PersistentFolder folder, ServerAddress? server, string? saveSuffix)
    {
        if (server is null)
        {
            _embedded = new EmbeddedServices(
                () => new ServicesOptions { DataFolder = folder.Path, Purchases = ShopItemKind.CreatePurchaseDefinitions() },
                Path.Combine(PersistentFolder.UserPath, "services"));
            server = _embedded.Address;
        }

        OnlineServices.Current = _client = new OnlineClient(server, folder, saveSuffix?.Trim() ?? "", _embedded is null ? null : _embedded.EnsureStarted);
    }

    public void Dispose()
    {
        OnlineServices.Reset();
        _client.Dispose();
        _embedded?.Dispose();
    }
}
