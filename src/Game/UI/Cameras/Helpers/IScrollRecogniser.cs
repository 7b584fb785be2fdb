using System.Numerics;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Tells drags that scroll from drags that zoom.</summary>
public interface IScrollRecogniser
{
    bool IsScroll(Vector2 delta);
}
