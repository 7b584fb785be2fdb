namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>The side of an ion emitter from which the beam leaves.</summary>
public enum IonBeamForwardAxis
{
    PositiveX = 0,
    PositiveY = 1,
    NegativeX = 2,
    NegativeY = 3,
}
