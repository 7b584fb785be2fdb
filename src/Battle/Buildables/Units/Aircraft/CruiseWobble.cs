using System.Numerics;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>The slow rise and fall of a cruising aircraft, and the roll that goes with it.</summary>
public static class CruiseWobble
{
    public const float AmplitudeInM = 0.28f;
    public const float PeriodInS = 5;

    /// <summary>The share of its cruise speed from which an aircraft counts as cruising.</summary>
    public const float CruiseSpeedTolerance = 0.92f;

    public const float KamikazeFadeDistanceInM = 10;

    /// <summary>How many frames further than its speed says an aircraft rolls.</summary>
    public const int MaxRollSteps = 2;

    public const float MaxAltitudeRateInMPerS = 1.05f;

    private const float LeastSpeedInMPerS = 0.001f;
    private const float LeastSquaredVelocity = 0.0001f;
    private const float LeastCruiseProportion = 0.01f;

    public static float Wave(float time, float phaseOffset) => MathF.Sin((time + phaseOffset) * (MathF.Tau / PeriodInS));

    public static float AltitudeOffset(float time, float phaseOffset, float amplitudeScale) =>
        Wave(time, phaseOffset) * Math.Clamp(amplitudeScale, 0, 1) * AmplitudeInM;

    public static float BankPulse(float time, float phaseOffset) => MathF.Abs(Wave(time, phaseOffset));

    /// <summary>The pulse from which a step is shown, so that all steps are shown for the same time.</summary>
    public static float EqualDwellThreshold(int step, int maxStep) => MathF.Sin(step * MathF.PI / (2 * (maxStep + 1)));

    public static int RollStep(float bankPulse, int maxStep)
    {
        int step = 0;
        while (step < maxStep && bankPulse >= EqualDwellThreshold(step + 1, maxStep))
            step++;

        return step;
    }

    /// <summary>Finds the frame of an aircraft that is cruising and has frames left to roll into.</summary>
    public static bool TryBankIndex(
        Vector2 velocity, float maxSpeed, float cruiseSpeed, int spriteCount, float bankPulse, out int spriteIndex)
    {
        spriteIndex = 0;
        if (cruiseSpeed <= LeastSpeedInMPerS || maxSpeed <= LeastSpeedInMPerS || velocity.LengthSquared() <= LeastSquaredVelocity)
            return false;

        float cruiseProportion = Math.Clamp(cruiseSpeed / maxSpeed, LeastCruiseProportion, 1);
        int baseIndex = (int)((1 - cruiseProportion) * spriteCount);
        int room = spriteCount - 1 - baseIndex;
        if (room <= 0 || velocity.Length() / maxSpeed < cruiseProportion * CruiseSpeedTolerance)
            return false;

        spriteIndex = baseIndex + RollStep(bankPulse, Math.Min(room, MaxRollSteps));
        return true;
    }

    /// <summary>The wobble of one aircraft in one life.</summary>
    public sealed class State(float phaseOffset)
    {
        /// <summary>Seconds.</summary>
        public float PhaseOffset { get; } = phaseOffset;

        /// <summary>How far the body has been nudged from its course.</summary>
        public float AppliedOffsetInM { get; private set; }

        public float AltitudeOffset(float time, float amplitudeScale) => CruiseWobble.AltitudeOffset(time, PhaseOffset, amplitudeScale);

        /// <returns>How far to move the body.</returns>
        public float MoveAppliedOffsetTowards(float target, float deltaTime)
        {
            float longest = MathF.Max(deltaTime, 0) * MaxAltitudeRateInMPerS;
            float way = Math.Clamp(target - AppliedOffsetInM, -longest, longest);
            AppliedOffsetInM += way;
            return way;
        }

        public float ConsumeAltitudeDelta(float time, float amplitudeScale, float deltaTime) =>
            MoveAppliedOffsetTowards(AltitudeOffset(time, amplitudeScale), deltaTime);

        public float ConsumeAltitudeUnwind(float deltaTime) => MoveAppliedOffsetTowards(0, deltaTime);
    }
}
