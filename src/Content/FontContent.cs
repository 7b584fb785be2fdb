using Ironwake.Engine.Text;

namespace Ironwake.Content;

/// <summary>Makes the fonts of languages with other letters known. Their letters come from the system's fonts.</summary>
public static class FontContent
{
    public static void Register()
    {
        foreach (string language in (string[])["Korean", "Japanese", "Chinese", "Arabic", "Thai", "Cyrillic"])
        {
            Font.Register($"Fonts/{language}Heading", Font.Bold);
            Font.Register($"Fonts/{language}Regular", Font.Regular);
        }
    }
}
