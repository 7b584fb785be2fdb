using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions;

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

/// <summary>Does something about the part of the screen that the player is to look at.</summary>
public interface ICoreHighlighter
{
    void Highlight(HighlightArgs args);

    void Unhighlight();
}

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

/// <summary>Holds the mask, the frame of its hole and the arrow.</summary>
public sealed class HighlighterInitialiser : SceneComponent
{
    public required InverseMaskHighlighter InverseHighlighter { get; init; }

    public required FourSquareHighlighter FourSquareHighlighter { get; init; }

    public required ArrowHighlighter ArrowHighlighter { get; init; }

    public ICoreHighlighter CreateHighlighter(ICamera camera)
    {
        FourSquareHighlighter.Initialise();
        ArrowHighlighter.Initialise(camera);
        return new CompositeHighlighter(InverseHighlighter, FourSquareHighlighter, ArrowHighlighter);
    }
}
