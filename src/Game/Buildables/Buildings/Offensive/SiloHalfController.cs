using Ironwake.Engine.Drawing;
using Ironwake.Movement.Rotation;

namespace Ironwake.Buildables.Buildings.Offensive;

/// <summary>One half of a silo, hinged at its object's place. The right one is mirrored, so the same angle opens both.</summary>
public sealed class SiloHalfController : RotatingController
{
    public required SpriteRenderer Renderer { get; init; }
}
