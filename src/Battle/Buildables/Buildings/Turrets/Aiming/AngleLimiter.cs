using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Keeps a barrel within its arc, given in degrees from -180 to 180.</summary>
/// <param name="mount">What the arc turns with, such as a fighter's nose. Without one it lies around the horizon.</param>
public sealed class AngleLimiter(float minAngle, float maxAngle, Transform? mount = null)
{
    /// <summary>The nearest angle within the arc, from 0 up to 360.</summary>
    public float LimitAngle(float desiredAngleInDegrees)
    {
        float middle = mount?.EulerAngles.Z ?? 0;
        float turn = Rotation.Normalise(desiredAngleInDegrees - middle);
        float signed = turn > 180 ? turn - 360 : turn;
        float limited = Math.Clamp(signed, minAngle, maxAngle);
        return Rotation.Normalise(limited == signed ? desiredAngleInDegrees : middle + limited);
    }
}
