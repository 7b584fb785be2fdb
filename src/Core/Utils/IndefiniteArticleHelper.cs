using Ironwake.Engine;

namespace Ironwake.Utils;

/// <summary>Chooses between "a" and "an", which only English texts need.</summary>
public static class IndefiniteArticleHelper
{
    /// <summary>Whether the noun takes "an" in the player's language.</summary>
    public static bool AddN(string noun) =>
        GameHost.Current.Texts.SelectedLocale?.Name.Contains("english", StringComparison.OrdinalIgnoreCase) == true
        && StartsWithVowel(noun);

    public static bool StartsWithVowel(string noun) =>
        noun.Length > 0 && char.ToUpperInvariant(noun[0]) is 'A' or 'E' or 'I' or 'O' or 'U';
}
