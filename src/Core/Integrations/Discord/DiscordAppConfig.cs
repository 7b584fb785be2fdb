using Ironwake.Data;
using Ironwake.Engine;

namespace Ironwake.Integrations.Discord;

/// <summary>Where the companion service is: the chat bot, outside the game, that links accounts and carries challenges.</summary>
public static class DiscordAppConfig
{
    /// <summary>The scheme of join links.</summary>
    public const string UrlScheme = "ironwake";

    /// <summary>The preference that goes before the built-in address.</summary>
    public const string BotBaseUrlKey = "DiscordBotBaseUrl";

    /// <summary>Without a slash at its end. Empty where there is no service.</summary>
    public static string BotBaseUrl =>
        (GameHost.Current.Preferences.GetText(BotBaseUrlKey) is { Length: > 0 } stored ? stored : WebAddresses.Current.Companion).TrimEnd('/');

    public static bool HasBot => BotBaseUrl.Length > 0;

    public static bool HostSleepsUntilRequested =>
        WebAddresses.Current.SleepingDomain is { Length: > 0 } domain && BotBaseUrl.Contains(domain, StringComparison.OrdinalIgnoreCase);
}

/// <summary>Whether the saved game is linked to a Discord account.</summary>
public static class DiscordLinkStatus
{
    /// <summary>Raised when the game has become linked, or turns out to be so already.</summary>
    public static event Action? Linked;

    public static bool IsLinked => DataProvider.IsGameLoaded && !string.IsNullOrEmpty(DataProvider.GameModel.DiscordUsername);

    public static void RaiseLinked() => Linked?.Invoke();
}
