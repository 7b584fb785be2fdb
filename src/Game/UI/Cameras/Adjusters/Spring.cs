using System.Numerics;

namespace Ironwake.UI.Cameras.Adjusters;

/// <summary>
/// Pulls a value to its target as a critically damped spring does: as fast as can be without swinging past it. Keep it
/// from step to step, for it remembers the speed.
/// </summary>
internal struct Spring
{
    /// <summary>Units a second.</summary>
    private const float MAX_SPEED = 1000;

    private const float SHORTEST_SMOOTH_TIME_IN_S = 0.0001f;

    private Vector3 _velocity;

    /// <param name="smoothTimeInS">About the time in which most of the way is covered.</param>
    public Vector3 Step(Vector3 current, Vector3 target, float smoothTimeInS, float deltaTime)
    {
        if (deltaTime <= 0)
            return current;

        smoothTimeInS = MathF.Max(smoothTimeInS, SHORTEST_SMOOTH_TIME_IN_S);
        float stiffness = 2 / smoothTimeInS;
        float decay = MathF.Exp(-stiffness * deltaTime);

        // A target that is too far away pulls as if it were nearer.
        Vector3 offset = Shorten(current - target, MAX_SPEED * smoothTimeInS);
        Vector3 pull = (_velocity + stiffness * offset) * deltaTime;
        Vector3 next = current - offset + (offset + pull) * decay;
        _velocity = (_velocity - stiffness * pull) * decay;

        bool isPast = Vector3.Dot(target - current, next - target) > 0;
        if (!isPast)
            return next;
        _velocity = Vector3.Zero;
        return target;
    }

    private static Vector3 Shorten(Vector3 vector, float greatestLength)
    {
        float length = vector.Length();
        return length > greatestLength ? vector * (greatestLength / length) : vector;
    }
}
