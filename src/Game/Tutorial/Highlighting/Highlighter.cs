using Ironwake.Engine;

namespace Ironwake.Tutorial.Highlighting;

/// <summary>Highlights a thing where it is now. The highlight doesn't follow it by itself.</summary>
public sealed class Highlighter(ICoreHighlighter coreHighlighter, HighlightArgsFactory highlightArgsFactory)
{
    public IHighlightable? Highlighted { get; private set; }

    public void Highlight(IHighlightable highlightable)
    {
        Highlighted = highlightable;
        Refresh();
    }

    public void Refresh()
    {
        if (Highlighted.Exists())
            coreHighlighter.Highlight(Highlighted.CreateHighlightArgs(highlightArgsFactory));
    }

    public void Unhighlight()
    {
        Highlighted = null;
        coreHighlighter.Unhighlight();
    }
}
