namespace Ironwake.UI;

/// <summary>The sky and sea behind a screen, or on a card.</summary>
public interface IScenery
{
    /// <param name="skyName">As a level names it.</param>
    /// <param name="skyline">The picture on the horizon; nothing for an open one.</param>
    void ShowSky(string skyName, string? skyline = null);
}
