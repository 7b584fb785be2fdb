namespace Ironwake.Data.RemoteConfiguration;

/// <summary>"SHOP_CONFIG": what the shop offers.</summary>
public sealed record VirtualShopConfig(IReadOnlyList<ShopCategory<ItemConfig>>? Categories)
{
    public override string ToString() => $"categories: {string.Join(", ", Categories ?? [])}";
}
