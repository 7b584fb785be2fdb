namespace Ironwake.Data.RemoteConfiguration;

/// <summary>"ECO_CONFIG": what things cost.</summary>
public sealed record EcoConfig(IReadOnlyList<ShopCategory<PriceConfig>>? Categories)
{
    public override string ToString() => $"categories: {string.Join(", ", Categories ?? [])}";
}
