using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Remembers for half a second what was clicked. Another click at the same spot is meant for the same thing, and never for
/// what has come there since: a new screen, what lay behind a panel that has closed, or another part of the battle.
/// </summary>
internal sealed class LastClick
{
    /// <summary>Half a second, of which none passes while the machine is busy making a new screen.</summary>
    private const int DoubleClickFrames = 30;

    /// <summary>The middle of a neighbouring button lies farther off.</summary>
    private const float ReachInDragThresholds = 2;

    private SceneObject? _clicked;
    private Vector2 _place;
    private int _framesLeft;

    public void BeginFrame() => _framesLeft = Math.Max(0, _framesLeft - 1);

    public void Remember(SceneObject clicked, Vector2 place) => (_clicked, _place, _framesLeft) = (FindListener(clicked), place, DoubleClickFrames);

    /// <summary>Whatever lies at that spot is another thing from now on, and can't be clicked there for half a second.</summary>
    public void Forget() => (_clicked, _framesLeft) = (null, DoubleClickFrames);

    /// <param name="found">The topmost object there.</param>
    /// <returns>What a click there is meant for. A thing of the world may have moved on, or the camera with it.</returns>
    public SceneObject? FindMeant(SceneObject? found, bool isOverInterface, Vector2 place)
    {
        bool isNextClick = _framesLeft == 0 || Vector2.Distance(place, _place) > ReachInDragThresholds * PointerRouter.DragThreshold;
        if (isNextClick || FindListener(found) == _clicked)
            return found;
        return !isOverInterface && _clicked is { RectTransform: null, IsActiveInHierarchy: true } ? _clicked : null;
    }

    private static SceneObject? FindListener(SceneObject? hit) => PointerDelivery.FindListener<IPointerListener>(hit);
}
