using System.Text.Json;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Data.Cloud;

/// <summary>Keeps values on the server. A call that is refused or takes too long is logged, and counts as done.</summary>
public sealed class CloudSaveWrapper : ISaveClient
{
    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(10);

    private readonly ICloudSave _client = OnlineServices.Current.Save;

    public Task Save(string key, object value) => Save((key, value));

    public async Task Save(params (string Key, object Value)[] values) => await Call(_client.Put(
        values.ToDictionary(pair => pair.Key, pair => pair.Value as string ?? JsonSerializer.Serialize(pair.Value))));

    public async Task<T?> Load<T>(string key) => (await Load<T>([key])).Single();

    public async Task<IEnumerable<T?>> Load<T>(params string[] keys)
    {
        Dictionary<string, string>? texts = await Call(_client.Load(keys));
        return keys.Select(key => texts?.GetValueOrDefault(key) is { } text ? Deserialize<T>(text) : default);
    }

    public Task Delete(string key) => Call(_client.Delete(key));

    public async Task DeleteAll() => await Call(Task.WhenAll((await Call(_client.Keys()) ?? []).Select(_client.Delete)));

    /// <summary>The server can't be asked without waiting; <see cref="DoesCloudSaveExistAsync"/> does.</summary>
    public bool DoesSavedGameExist() => false;

    public async Task<bool> DoesCloudSaveExistAsync(string key) => !string.IsNullOrEmpty(await Load<string>(key));

    private static T? Deserialize<T>(string text) => typeof(T) == typeof(string) ? (T)(object)text : JsonSerializer.Deserialize<T>(text);

    private static async Task<T?> Call<T>(Task<T> request) => await Call((Task)request) ? await request : default;

    private static async Task<bool> Call(Task request)
    {
        try
        {
            if (await request.SucceedsWithin(Limit))
                return true;
            Log.Error("Cloud save operation timed out");
        }
        catch (RequestFailedException exception)
        {
            Log.Exception(exception, "Cloud save");
        }

        return false;
    }
}
