using Ironwake.Engine;
using Ironwake.Tutorial.Highlighting;

namespace Ironwake.TestScenes.Screens;

/// <summary>Moves a highlight from one thing to the next, for ever.</summary>
internal sealed class MovingHighlightableTestGod(ICoreHighlighter highlighter, Func<int, HighlightArgs> findPlace) : SceneComponent
{
    private const float StayInS = 2;

    private int _turn;

    protected override void OnFirstFrame() => HighlightNext();

    private void HighlightNext()
    {
        highlighter.Highlight(findPlace(_turn++));
        CallAfter(StayInS, HighlightNext);
    }
}
