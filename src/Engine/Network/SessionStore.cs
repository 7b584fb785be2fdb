namespace Ironwake.Engine.Network;

/// <summary>What a host remembers of each client, beyond the life of the client's objects.</summary>
public sealed class SessionStore<T> where T : struct
{
    private readonly Dictionary<ulong, T> _records = [];

    public T? Get(ulong client) => _records.TryGetValue(client, out T record) ? record : null;

    public void Set(ulong client, T record) => _records[client] = record;

    public void OnServerEnded() => _records.Clear();
}
