using System.Text.Json;

namespace Ironwake.Data;

/// <summary>Reads the documents with which the online services tune the game.</summary>
public static class RemoteDocument
{
    // The documents spell their keys in several ways.
    private static readonly JsonSerializerOptions Options = new() { PropertyNameCaseInsensitive = true };

    /// <summary>The document, or nothing if it is blank. What it doesn't mention is missing, zero or false.</summary>
    public static T? Read<T>(string? json) where T : class =>
        string.IsNullOrWhiteSpace(json) ? null : JsonSerializer.Deserialize<T>(json, Options);

    public static void RefuseNegative(IEnumerable<int> numbers)
    {
        if (numbers.Any(number => number < 0))
            throw new InvalidDataException("A number is below 0.");
    }
}

/// <summary>"GAME_CONFIG": replaces the numbers by which battles pay.</summary>
public sealed record GameConfig(IReadOnlyDictionary<string, int>? GameConfigs);

/// <summary>"PVP_CONFIG": replaces what online battles cost and pay.</summary>
public sealed record PvPConfig(IReadOnlyList<Arena>? Arenas);

/// <summary>"PVP_REQUIREMENTS": what a device needs for online battles.</summary>
public sealed record PvPSysReqs(PvPSystemRequirements? PvPSystemReqs);

/// <summary>The least that a device needs for online battles.</summary>
/// <param name="MinCPUFreq">In MHz.</param>
public sealed record PvPSystemRequirements(int MinCPUCores, int MinCPUFreq, int MaxLatency);

/// <summary>"NEWS_CONFIG": something that every player is told once.</summary>
/// <param name="Locales">Translations, by the language's code.</param>
public sealed record NewsConfig(
    string? Id, bool Enabled, IReadOnlyDictionary<string, NewsLocale?>? Locales, string? DefaultTitle, string? DefaultBody);

/// <summary>The news in one language.</summary>
public sealed record NewsLocale(string? Title, string? Body);

/// <summary>The news as the player is to read them.</summary>
public sealed record NewsItem(string? Id, string Title, string Body);

/// <summary>"SHOP_CONFIG": what the shop offers.</summary>
public sealed record VirtualShopConfig(IReadOnlyList<ShopCategory<ItemConfig>>? Categories)
{
    public override string ToString() => $"categories: {string.Join(", ", Categories ?? [])}";
}

/// <summary>An item that the shop offers.</summary>
public sealed record ItemConfig(string? Id)
{
    public override string ToString() => $"\"{Id}\"";
}

/// <summary>"ECO_CONFIG": what things cost.</summary>
public sealed record EcoConfig(IReadOnlyList<ShopCategory<PriceConfig>>? Categories)
{
    public override string ToString() => $"categories: {string.Join(", ", Categories ?? [])}";
}

/// <summary>The price of an item, in whole numbers written as text.</summary>
public sealed record PriceConfig(string? Coins, string? Credits)
{
    public override string ToString() => $"\"{Coins} --- {Credits}\"";
}

/// <summary>One kind of item in the shop.</summary>
/// <param name="EnabledFlag">Whether the shop offers it.</param>
public sealed record ShopCategory<TItem>(string? Id, bool EnabledFlag, IReadOnlyList<TItem>? Items)
{
    public override string ToString() =>
        $"category:\"{Id}\", enabled:{EnabledFlag}" + (Items is [_, ..] ? $", items: {string.Join(", ", Items)}" : "");
}

/// <summary>How much of something a purchase in the online shop cost or brought.</summary>
public readonly record struct ItemAndAmountSpec(string Id, int Amount)
{
    public override string ToString() => $"{Id}:{Amount}";
}
