namespace Ironwake.Data.RemoteConfiguration;

/// <summary>The price of an item, in whole numbers written as text.</summary>
public sealed record PriceConfig(string? Coins, string? Credits)
{
    public override string ToString() => $"\"{Coins} --- {Credits}\"";
}
