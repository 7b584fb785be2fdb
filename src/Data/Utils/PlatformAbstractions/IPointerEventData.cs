using System.Numerics;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>What the pointer did, in screen pixels.</summary>
public interface IPointerEventData
{
    /// <summary>The movement since the last event.</summary>
    Vector2 Delta { get; }

    Vector2 Position { get; }
}
