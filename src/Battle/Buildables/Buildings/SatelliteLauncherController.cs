using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Buildings;

/// <summary>Puts up one satellite of its own variant when it is complete. The satellite doesn't outlive it.</summary>
public abstract class SatelliteLauncherController(BuildingSettings settings) : Building(settings)
{
    /// <summary>Raised when the satellite's construction is about to begin, which completes it at once.</summary>
    public event EventHandler<UnitStartedEventArgs>? Launching;

    /// <summary>The satellite's template, statically initialised.</summary>
    public required IBuildableWrapper<IUnit> SatellitePrefab { get; init; }

    /// <summary>Nothing before the launch.</summary>
    public IUnit? Satellite { get; private set; }

    /// <summary>Where the satellite appears, seen from the launcher's middle.</summary>
    protected abstract Vector2 SpawnPositionAdjustment { get; }

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();
        if (!FactoryProvider.Role.IsSimulating)
            return;

        Unit satellite = (Unit)PrefabFactory.CreateUnit(SatellitePrefab);
        satellite.Position = Position + SpawnPositionAdjustment;
        satellite.Activate(new BuildableActivationArgs(ParentCruiser!, EnemyCruiser!, CruiserSpecificFactories)
        {
            VariantIndex = VariantIndex,
        });
        Launching?.Invoke(this, new UnitStartedEventArgs(satellite));
        satellite.StartConstruction();
        Satellite = satellite;
    }

    protected override void EndLife()
    {
        base.EndLife();
        if (Satellite.IsAlive())
            Satellite.Destroy();
        Satellite = null;
    }
}

/// <summary>While it stands, no fog hides the enemy.</summary>
public sealed class SpySatelliteLauncherController(BuildingSettings settings) : SatelliteLauncherController(settings), IFogPiercer
{
    public override TargetValue TargetValue => TargetValue.Medium;

    protected override Vector2 SpawnPositionAdjustment => new(0, 0.17f);
}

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
