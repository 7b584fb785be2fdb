using Ironwake.Movement;

namespace Ironwake.Buildables.Buildings.Offensive;

/// <summary>One half of a silo's cap, hinged at its object's place. It opens against the clock unless it is mirrored.</summary>
public sealed class SiloHalfController : RotatingController
{
    private const float SILO_HALVES_ROTATE_SPEED_IN_DEGREES_PER_S = 15;
    private const float SILO_TARGET_ANGLE_IN_DEGREES = 45;

    public void Open()
    {
        Initialise(SILO_HALVES_ROTATE_SPEED_IN_DEGREES_PER_S, SILO_TARGET_ANGLE_IN_DEGREES);
        StartRotating();
    }
}
