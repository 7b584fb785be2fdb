using Ironwake.Tutorial.Highlighting;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>Moves a highlight from one thing to the next, for ever.</summary>
internal sealed class MovingHighlightableTestGod(ICoreHighlighter highlighter, Func<int, HighlightArgs> findPlace) : SceneComponent
{
    private const float StayInS = 2;

    /// <summary>How many things have been highlighted.</summary>
    public int NumOfTurns { get; private set; }

    protected override void OnFirstFrame() => HighlightNext();

    private void HighlightNext()
    {
        highlighter.Highlight(findPlace(NumOfTurns++));
        CallAfter(StayInS, HighlightNext);
    }
}
