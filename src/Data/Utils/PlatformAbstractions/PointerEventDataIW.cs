using System.Numerics;
using Ironwake.Engine.Interface;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>A pointer event of the interface.</summary>
public sealed class PointerEventDataIW(PointerEvent platformEvent) : IPointerEventData
{
    public Vector2 Delta => platformEvent.Delta;

    public Vector2 Position => platformEvent.Position;
}
