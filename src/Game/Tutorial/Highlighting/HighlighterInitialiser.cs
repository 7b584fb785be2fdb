using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Tutorial.Highlighting;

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
