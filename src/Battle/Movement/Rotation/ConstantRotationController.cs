using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Movement.Rotation;

/// <summary>Spins something without end. Its owner calls it in each physics step.</summary>
public sealed class ConstantRotationController(float rotateSpeedInDegreesPerS, Transform transform)
{
    public void Rotate() => transform.Rotate(rotateSpeedInDegreesPerS * TimeIW.Instance.DeltaTime);
}
