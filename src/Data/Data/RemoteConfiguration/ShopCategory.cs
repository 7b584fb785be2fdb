namespace Ironwake.Data.RemoteConfiguration;

/// <summary>One kind of item in the shop.</summary>
/// <param name="EnabledFlag">Whether the shop offers it.</param>
public sealed record ShopCategory<TItem>(string? Id, bool EnabledFlag, IReadOnlyList<TItem>? Items)
{
    public override string ToString() =>
        $"category:\"{Id}\", enabled:{EnabledFlag}" + (Items is [_, ..] ? $", items: {string.Join(", ", Items)}" : "");
}
