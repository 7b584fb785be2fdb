namespace Ironwake.Tutorial.Highlighting;

/// <summary>Does something about the part of the screen that the player is to look at.</summary>
public interface ICoreHighlighter
{
    void Highlight(HighlightArgs args);

    void Unhighlight();
}
