using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Scenes.Test.Offensive;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>A tesla coil is handed a shield generator as its target.</summary>
internal sealed class TeslaCoilBalancingTestGod : OffensiveTurretTestGod
{
    protected override IBuilding GetTarget() => Find<ShieldGenerator>();
}
