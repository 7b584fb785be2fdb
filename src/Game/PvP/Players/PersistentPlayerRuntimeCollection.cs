using System.Diagnostics.CodeAnalysis;

namespace Ironwake.PvP.Players;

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
