using System.Numerics;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>A boat so small that the tutorial points at more than the boat itself.</summary>
public sealed class AttackBoatController(ShipSettings settings) : ShipController(settings)
{
    protected override Vector2 MaskHighlightableSize => Size * new Vector2(1.5f, 2);

    /// <summary>Its place is at the waterline.</summary>
    protected override Vector2 MaskHighlightableCentre => Position + new Vector2(0, MaskHighlightableSize.Y / 2);
}
