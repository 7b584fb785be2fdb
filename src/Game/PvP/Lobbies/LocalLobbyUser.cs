using Ironwake.Online;

namespace Ironwake.PvP.Lobbies;

/// <summary>This device's copy of one member of a lobby.</summary>
public sealed class LocalLobbyUser
{
    private UserData _data;

    /// <summary>Only when a value really changes.</summary>
    public event Action<LocalLobbyUser>? Changed;

    public bool IsHost { get => _data.IsHost; set => Set(_data with { IsHost = value }); }

    public string? DisplayName { get => _data.DisplayName; set => Set(_data with { DisplayName = value }); }

    /// <summary>The player id.</summary>
    public string? ID { get => _data.ID; set => Set(_data with { ID = value }); }

    /// <summary>Is host no longer, and tells nobody.</summary>
    public void ResetState() => _data = _data with { IsHost = false };

    public void CopyDataFrom(LocalLobbyUser other) => Set(other._data);

    public LobbyData GetDataForNimbusServices() => new() { [LobbyKeys.DisplayName] = new DataEntry(DisplayName) };

    private void Set(UserData data)
    {
        if (data == _data)
            return;
        _data = data;
        Changed?.Invoke(this);
    }

    private readonly record struct UserData(bool IsHost, string? DisplayName, string? ID);
}
