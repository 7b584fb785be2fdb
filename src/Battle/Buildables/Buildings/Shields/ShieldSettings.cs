namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>What a designer sets for a shield.</summary>
public sealed record ShieldSettings
{
    public required float MaxHealth { get; init; }

    /// <summary>Of a round shield. A sector is as big as its shape.</summary>
    public float RadiusInM { get; init; }

    /// <summary>How long a broken shield stays down.</summary>
    public required float RechargeDelayInS { get; init; }

    /// <summary>The health that it regains in a second.</summary>
    public required float RechargeRatePerS { get; init; }
}
