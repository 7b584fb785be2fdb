using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;

namespace Ironwake.PvP.ApplicationLifecycle;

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

/// <summary>One player's name, on every device.</summary>
public sealed class NetworkNameState : NetComponent
{
    public NetVar<FixedPlayerName> Name { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(Name);
}

/// <summary>A player's name, cut to a size that can be sent.</summary>
public readonly record struct FixedPlayerName(NetworkString Name)
{
    public static implicit operator FixedPlayerName(string? name) => new((NetworkString)name);

    public static implicit operator string(FixedPlayerName name) => name.Name;

    public override string ToString() => Name;
}

/// <summary>Which avatar a player has, on every device.</summary>
public sealed class NetworkAvatarGuidState : NetComponent
{
    public NetVar<NetworkGuid> AvatarGuid { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(AvatarGuid);
}

/// <summary>A GUID in a form that can be sent.</summary>
public readonly record struct NetworkGuid(ulong FirstHalf, ulong SecondHalf);

/// <summary>Between a GUID and its two halves, each read little-endian from the GUID's usual bytes.</summary>
public static class NetworkGuidExtensions
{
    public static NetworkGuid ToNetworkGuid(this Guid id)
    {
        ReadOnlySpan<byte> bytes = id.ToByteArray();
        return new NetworkGuid(BinaryPrimitives.ReadUInt64LittleEndian(bytes), BinaryPrimitives.ReadUInt64LittleEndian(bytes[sizeof(ulong)..]));
    }

    public static Guid ToGuid(this NetworkGuid id)
    {
        Span<byte> bytes = stackalloc byte[2 * sizeof(ulong)];
        BinaryPrimitives.WriteUInt64LittleEndian(bytes, id.FirstHalf);
        BinaryPrimitives.WriteUInt64LittleEndian(bytes[sizeof(ulong)..], id.SecondHalf);
        return new Guid(bytes);
    }
}

/// <summary>What a host remembers of a player, for when they come back.</summary>
public record struct SessionPlayerData(
    ulong ClientID, string PlayerName, NetworkGuid AvatarNetworkGuid, int CurrentHitPoints = 0, bool IsConnected = false, bool HasCharacterSpawned = false)
{
    public const int NoPlayerNumber = -1;

    public static SessionStore<SessionPlayerData> Store { get; } = new();

    public int PlayerNumber { get; set; } = NoPlayerNumber;

    public Vector3 PlayerPosition { get; set; }

    public Rotation PlayerRotation { get; set; }

    public void Reinitialize() => HasCharacterSpawned = false;
}

/// <summary>The players' objects that are spawned on this device.</summary>
public sealed class PersistentPlayerRuntimeCollection : RuntimeCollection<PersistentPlayer>
{
    public static PersistentPlayerRuntimeCollection Shared { get; } = new();

    public bool TryGetPlayer(ulong clientId, [NotNullWhen(true)] out PersistentPlayer? player)
    {
        player = Items.FirstOrDefault(item => item.Object.Owner == clientId);
        return player is not null;
    }
}

/// <summary>A list that is shared by whoever runs, holds each item once, and tells of its changes.</summary>
public class RuntimeCollection<T>
{
    private readonly List<T> _items = [];

    public event Action<T>? ItemAdded;

    public event Action<T>? ItemRemoved;

    public IReadOnlyList<T> Items => _items;

    public void Add(T item)
    {
        if (_items.Contains(item))
            return;
        _items.Add(item);
        ItemAdded?.Invoke(item);
    }

    public void Remove(T item)
    {
        if (_items.Remove(item))
            ItemRemoved?.Invoke(item);
    }
}
