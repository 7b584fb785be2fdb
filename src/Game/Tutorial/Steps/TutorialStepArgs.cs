using Ironwake.Tutorial.Explanation;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Tutorial.Providers;

namespace Ironwake.Tutorial.Steps;

/// <summary>What a step says and points at.</summary>
/// <param name="TextToDisplay">Nothing leaves the last words standing.</param>
/// <param name="HighlightableProvider">If it finds nothing, an earlier step's highlight stays.</param>
/// <param name="ShouldUnhighlight">False keeps the mask for the next step.</param>
public sealed record TutorialStepArgs(
    Highlighter Highlighter,
    string? TextToDisplay,
    TextDisplayer Displayer,
    IItemProvider<IHighlightable> HighlightableProvider,
    bool ShouldUnhighlight);
