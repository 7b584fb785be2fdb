namespace Ironwake.UI.Sound.Wind;

/// <summary>How moving ships stir the sea.</summary>
public sealed record ShipRippleSettings
{
    /// <summary>Off, ships leave the sea alone.</summary>
    public bool EnableShipMovementRipples { get; init; } = true;

    /// <summary>Whether a ripple is heard.</summary>
    public bool PlaySoundEffect { get; init; } = true;

    /// <summary>Whether a ripple throws spray.</summary>
    public bool PlayParticleEffect { get; init; }

    /// <summary>Seconds of game time between two ripples of a ship.</summary>
    public float IntervalInS { get; init; } = 0.18f;

    /// <summary>Slower ships leave the sea alone. In metres a second.</summary>
    public float MinSpeedInMPerS { get; init; } = 0.35f;

    /// <summary>Ripples grow no stronger beyond this speed, in metres a second.</summary>
    public float MaxSpeedInMPerS { get; init; } = 4;

    /// <summary>How much spray flies, if the sea shows any.</summary>
    public int ParticlesInRipple { get; init; } = 6;
}
