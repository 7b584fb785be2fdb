using System.Numerics;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Two fingers that move apart or together.</summary>
/// <param name="Position">The first finger, in screen pixels.</param>
/// <param name="DeltaInPixels">How much farther apart they are than a frame ago.</param>
public readonly record struct PinchEventArgs(Vector2 Position, float DeltaInPixels);
