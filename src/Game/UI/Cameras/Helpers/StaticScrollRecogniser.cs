using System.Numerics;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Gives every drag the same answer.</summary>
public sealed class StaticScrollRecogniser(bool isScroll) : IScrollRecogniser
{
    public bool IsScroll(Vector2 delta) => isScroll;
}
