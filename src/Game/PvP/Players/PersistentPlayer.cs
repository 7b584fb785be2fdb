using Ironwake.Engine.Network;

namespace Ironwake.PvP.Players;

/// <summary>The object that each player has for a whole session. The host keeps its values in step with the session's store.</summary>
public sealed class PersistentPlayer(NetworkNameState nameState, NetworkAvatarGuidState avatarGuidState) : NetComponent
{
    public const string TemplateName = "PersistentPlayer";

    /// <summary>By its despawn it no longer knows where it is.</summary>
    private bool _isOnHost;

    public NetworkNameState NetworkNameState { get; } = nameState;

    public NetworkAvatarGuidState NetworkAvatarGuidState { get; } = avatarGuidState;

    private SessionPlayerData? Record => _isOnHost ? SessionPlayerData.Store.Get(Object.Owner) : null;

    protected override void OnNetworkSpawn()
    {
        _isOnHost = IsHost;
        SceneObject.Name = TemplateName + Object.Owner;
        PersistentPlayerRuntimeCollection.Shared.Add(this);
        if (Record is not { } record)
            return;

        NetworkNameState.Name.Value = record.PlayerName;
        if (record.HasCharacterSpawned)
            NetworkAvatarGuidState.AvatarGuid.Value = record.AvatarNetworkGuid;
        else
            SessionPlayerData.Store.Set(Object.Owner, record with { AvatarNetworkGuid = NetworkAvatarGuidState.AvatarGuid.Value });
    }

    protected override void OnNetworkDespawn()
    {
        PersistentPlayerRuntimeCollection.Shared.Remove(this);
        if (Record is { } record)
        {
            SessionPlayerData.Store.Set(
                Object.Owner, record with { PlayerName = NetworkNameState.Name.Value, AvatarNetworkGuid = NetworkAvatarGuidState.AvatarGuid.Value });
        }
    }
}
