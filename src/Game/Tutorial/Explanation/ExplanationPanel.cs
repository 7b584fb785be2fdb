using Ironwake.UI;

namespace Ironwake.Tutorial.Explanation;

// PENDING(issue 15): the tutorial's panel; this is only what the hints need of it.
public sealed class ExplanationPanel : SceneBehaviourWrapper
{
    public required TextDisplayer TextDisplayer { get; init; }

    public required CanvasGroupButton OkButton { get; init; }
}
