namespace Ironwake.PvP.Players;

/// <summary>A GUID in a form that can be sent.</summary>
public readonly record struct NetworkGuid(ulong FirstHalf, ulong SecondHalf);
