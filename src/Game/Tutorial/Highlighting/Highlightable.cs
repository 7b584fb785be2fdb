using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Tutorial.Highlighting;

/// <summary>Lets the tutorial point at an element of the interface.</summary>
public class Highlightable : SceneComponent, IHighlightable
{
    /// <summary>How much larger than its rectangle the element looks.</summary>
    public float SizeMultiplier { get; init; } = 1;

    public HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) =>
        highlightArgsFactory.CreateForOnCanvasObject(SceneObject.GetRequiredComponent<RectTransform>(), SizeMultiplier);
}
