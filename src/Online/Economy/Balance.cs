namespace Ironwake.Online;

/// <summary>How much of a currency the server has in a player's books.</summary>
public sealed record Balance(string CurrencyId, long Amount);
