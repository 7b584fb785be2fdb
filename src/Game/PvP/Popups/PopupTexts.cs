using Ironwake.Utils.Localisation;

namespace Ironwake.PvP.Popups;

/// <summary>The words of the online session's popups.</summary>
internal static class PopupTexts
{
    public static string AuthenticationErrorTitle => Get("AuthenticationError");

    public static string LobbyErrorTitle => Get("LobbyError");

    public static string Get(string name) => LocTableCache.CommonTable.GetString($"Popups/{name}");

    public static string Get(string name, params ReadOnlySpan<object?> values) => string.Format(Get(name), values);
}
