using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>The player's texts on the server.</summary>
internal sealed class CloudSaveClient(AccountClient account) : ICloudSave
{
    public Task<Dictionary<string, string>> Load(IReadOnlyCollection<string> keys) => account.Ask(Routes.LoadSaves, [.. keys]);

    public Task Put(IReadOnlyDictionary<string, string> values) => account.Ask(Routes.PutSaves, values.ToDictionary());

    public Task Delete(string key) => account.Ask(Routes.DeleteSave, new Named(key));

    public Task<List<string>> Keys() => account.Ask(Routes.ListSaves, Nothing.Value);
}
