using System.Numerics;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>A drag scrolls when it is clearly a sideways one.</summary>
public sealed class ScrollRecogniser : IScrollRecogniser
{
    private const float SCROLL_RATIO = 2;

    public bool IsScroll(Vector2 delta) => MathF.Abs(delta.X) >= SCROLL_RATIO * MathF.Abs(delta.Y);
}
