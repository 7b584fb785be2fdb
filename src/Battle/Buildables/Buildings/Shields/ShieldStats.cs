using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Shields;

/// <inheritdoc cref="IShieldStats"/>
public sealed class ShieldStats(ShieldSettings settings) : IShieldStats
{
    private const float SmallestScale = 0.01f;

    public float BoostMultiplier { get; set; } = 1;

    public float ShieldRechargeDelayModifier { get; private set; }

    public float ShieldRechargeRateModifier { get; private set; }

    /// <summary>The size beside that of the template.</summary>
    public float Scale { get; private set; } = 1;

    public float ShieldRadiusInM => Scale * settings.RadiusInM;

    public float ShieldRechargeDelayInS => settings.RechargeDelayInS + ShieldRechargeDelayModifier;

    public float ShieldRechargeRatePerS => BoostMultiplier * (settings.RechargeRatePerS + ShieldRechargeRateModifier);

    public void ApplyVariantStats(StatVariant variant)
    {
        ShieldRechargeDelayModifier += variant.ShieldRechargeDelay;
        ShieldRechargeRateModifier += variant.ShieldRechargeRate;
        Scale = variant.ShieldSizeMultiplier == 0 ? 1 : Math.Max(variant.ShieldSizeMultiplier, SmallestScale);
    }
}
