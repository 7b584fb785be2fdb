using System.Numerics;
using Ironwake.Buildables.Buildings.Tactical;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.ProgressBars;
using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings.Offensive;

/// <summary>Puts up an armed satellite, whose damage it shows as its own.</summary>
public sealed class DeathstarLauncherController(BuildingSettings settings) : SatelliteLauncherController(settings)
{
    public override TargetValue TargetValue => TargetValue.High;

    protected override Vector2 SpawnPositionAdjustment => new(0.003f, 0.21f);

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        foreach (IDamageCapability damageCapability in SatellitePrefab.Buildable.DamageCapabilities)
            AddDamageStats(damageCapability);
    }
}
