using Ironwake.Engine;

namespace Ironwake.PvP.Replication;

/// <summary>Hides from the eye that values come only with each tick.</summary>
internal static class Smoothing
{
    private const float RatePerS = 25;

    /// <summary>The share of its way to the host's value that a shown one goes in this frame.</summary>
    public static float Share => MathF.Min(1, RatePerS * GameHost.Current.Clock.DeltaTime);
}
