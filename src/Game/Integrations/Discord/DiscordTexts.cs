using Ironwake.Utils.Localisation;

namespace Ironwake.Integrations.Discord;

/// <summary>What the game says of links, challenges and the linked account.</summary>
internal static class DiscordTexts
{
    public static string Get(string key) => LocTableCache.CommonTable.GetString($"Discord/{key}");

    public static string Format(string key, string value) => string.Format(Get(key), value);
}
