using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables.Buildings.Turrets;

/// <summary>A building with one or more weapons, which work from its completion to its end.</summary>
public class TurretController(BuildingSettings settings) : Building(settings)
{
    private List<BarrelWrapper> _barrelWrappers = [];

    public override bool IsBoostable => true;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);

        _barrelWrappers = SceneObject.GetComponentsInChildren<BarrelWrapper>(includeInactive: true);
        foreach (BarrelWrapper barrelWrapper in _barrelWrappers)
        {
            barrelWrapper.StaticInitialise();
            AddDamageStats(barrelWrapper.DamageCapability);
        }
    }

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();
        foreach (BarrelWrapper barrelWrapper in _barrelWrappers)
        {
            // The weapon looks as far as its range says by then.
            barrelWrapper.ApplyVariantStats(this);
            barrelWrapper.Initialise(this, CruiserSpecificFactories, ParentSlot?.BoostProviders, TurretFireRateBoostProviders);
        }
    }

    protected override void EndLife()
    {
        base.EndLife();
        foreach (BarrelWrapper barrelWrapper in _barrelWrappers)
            barrelWrapper.DisposeManagedState();
    }

    protected override IReadOnlyList<SpriteRenderer> GetInGameRenderers() =>
        [.. _barrelWrappers.SelectMany(barrelWrapper => barrelWrapper.Renderers), .. base.GetInGameRenderers()];
}

/// <summary>A turret that launches rockets, which the opponent watches out for.</summary>
public sealed class RocketLauncherController(BuildingSettings settings) : TurretController(settings);
