using Ironwake.Engine;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>Two arrows that step from a plain item through its variants or body kits. An arrow that leads nowhere is hidden.</summary>
public sealed class ChoiceArrows
{
    /// <summary>The choice, and the position, of the plain item.</summary>
    public const int None = -1;

    private IReadOnlyList<int> _choices = [];

    public required CanvasGroupButton LeftNav { get; init; }

    public required CanvasGroupButton RightNav { get; init; }

    /// <summary>Says that the plain item is shown.</summary>
    public required SceneObject PlainName { get; init; }

    public int Position { get; private set; } = None;

    /// <summary>The number in the catalogue of what the arrows stand on.</summary>
    public int Current => Position == None ? None : _choices[Position];

    /// <param name="step">Gets -1 for the left arrow and 1 for the right one.</param>
    public void Initialise(SingleSoundPlayer soundPlayer, Action<int> step)
    {
        LeftNav.Initialise(soundPlayer, () => step(-1));
        RightNav.Initialise(soundPlayer, () => step(1));
    }

    /// <param name="start">Where to stand; on the plain item, if it isn't among the choices.</param>
    public void Offer(IEnumerable<int> choices, int start)
    {
        List<int> offered = [.. choices];
        _choices = offered;
        MoveTo(offered.IndexOf(start));
    }

    public void Step(int direction) => MoveTo(Math.Clamp(Position + direction, None, _choices.Count - 1));

    private void MoveTo(int position)
    {
        Position = position;
        LeftNav.IsVisible = position > None;
        RightNav.IsVisible = position < _choices.Count - 1;
        PlainName.IsActive = position == None;
    }
}
