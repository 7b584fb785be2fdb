using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Keeps a barrel within its arc, given in degrees from -180 to 180.</summary>
public sealed class AngleLimiter(float minAngle, float maxAngle)
{
    /// <summary>The nearest angle within the arc, from 0 up to 360.</summary>
    public float LimitAngle(float desiredAngleInDegrees)
    {
        float signed = desiredAngleInDegrees > 180 ? desiredAngleInDegrees - 360 : desiredAngleInDegrees;
        return Rotation.Normalise(Math.Clamp(signed, minAngle, maxAngle));
    }
}
