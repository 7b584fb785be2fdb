namespace Ironwake.Tutorial.Highlighting;

/// <summary>Something that the tutorial can point at.</summary>
public interface IHighlightable
{
    HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory);
}
