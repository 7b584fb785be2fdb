using Ironwake.Buildables.Boost;

namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>A shield's numbers as they are now. Boosts speed up its recharge.</summary>
public interface IShieldStats : IBoostable
{
    float ShieldRadiusInM { get; }

    float ShieldRechargeDelayInS { get; }

    float ShieldRechargeRatePerS { get; }
}
