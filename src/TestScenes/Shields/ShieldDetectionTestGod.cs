/*
 * Begins all generators for Left and then all boats for Right; what happens when they meet is left
 * to the scene's expectations, which read both arrays.
 */
using Ironwake.Buildables.Buildings.Shields;

namespace Ironwake.Scenes.Test.Shields;

/// <summary>Boats come upon shields.</summary>
internal sealed class ShieldDetectionTestGod : TestGodBase
{
    public required ShieldGenerator[] Generators { get; init; }

    public required IUnit[] AttackBoats { get; init; }

    protected override void Setup(Helper helper)
    {
        foreach (ShieldGenerator generator in Generators)
            Begin(generator, Left);
        foreach (IUnit attackBoat in AttackBoats)
            Begin(attackBoat, Right);
    }
}
