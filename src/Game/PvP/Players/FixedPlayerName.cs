using Ironwake.PvP.Matchplay;

namespace Ironwake.PvP.Players;

/// <summary>A player's name, cut to a size that can be sent.</summary>
public readonly record struct FixedPlayerName(NetworkString Name)
{
    public static implicit operator FixedPlayerName(string? name) => new((NetworkString)name);

    public static implicit operator string(FixedPlayerName name) => name.Name;

    public override string ToString() => Name;
}
