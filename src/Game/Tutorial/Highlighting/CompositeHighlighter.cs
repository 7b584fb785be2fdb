namespace Ironwake.Tutorial.Highlighting;

/// <summary>Several highlighters at once.</summary>
public sealed class CompositeHighlighter(params ICoreHighlighter[] highlighters) : ICoreHighlighter
{
    public void Highlight(HighlightArgs args)
    {
        foreach (ICoreHighlighter highlighter in highlighters)
            highlighter.Highlight(args);
    }

    public void Unhighlight()
    {
        foreach (ICoreHighlighter highlighter in highlighters)
            highlighter.Unhighlight();
    }
}
