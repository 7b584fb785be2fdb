using System.Numerics;

namespace Ironwake.Engine.Animation;

/// <summary>
/// Movement towards a goal like that of a critically damped spring: it speeds up and slows down softly and never
/// swings past the goal. The caller keeps the velocity from one call to the next.
/// </summary>
public static class Damping
{
    private const float LeastSmoothTime = 0.0001f;

    /// <param name="velocity">The state of the movement; zero at first.</param>
    /// <param name="smoothTime">About how long the way takes, in seconds.</param>
    /// <param name="maxSpeed">The greatest speed on the way.</param>
    /// <param name="seconds">The time that has passed. Nothing moves when it is 0.</param>
    public static Vector2 Approach(
        Vector2 current, Vector2 goal, ref Vector2 velocity, float smoothTime, float maxSpeed, float seconds)
    {
        if (seconds <= 0)
            return current;

        smoothTime = MathF.Max(LeastSmoothTime, smoothTime);
        float omega = 2 / smoothTime;
        float x = omega * seconds;
        float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);

        Vector2 change = current - goal;
        float longest = maxSpeed * smoothTime;
        if (change.LengthSquared() > longest * longest)
            change *= longest / change.Length();

        Vector2 temporary = (velocity + omega * change) * seconds;
        velocity = (velocity - omega * temporary) * decay;
        Vector2 result = current - change + (change + temporary) * decay;
        if (Vector2.Dot(goal - current, result - goal) <= 0)
            return result;

        velocity = Vector2.Zero;
        return goal;
    }
}
