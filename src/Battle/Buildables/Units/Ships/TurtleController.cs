using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Engine;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>A ship that carries a shield from its completion to its end.</summary>
public sealed class TurtleController(ShipSettings settings) : ShipController(settings)
{
    private SectorShieldController _shieldController = null!;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        _shieldController = SceneObject.GetRequiredComponentInChildren<SectorShieldController>();
        _shieldController.SceneObject.IsActive = false;
        base.StaticInitialise(parent, healthBar);
        _shieldController.StaticInitialise();
    }

    protected override void OnShipCompleted()
    {
        _shieldController.Initialise(Faction, TargetType.Ships);
        if (FactoryProvider.Rules.ShipShieldsTakeBoosts)
        {
            LocalBoosterBoostableGroup.AddBoostable(_shieldController.Stats);
            LocalBoosterBoostableGroup.AddBoostProvidersList(CruiserSpecificFactories.GlobalBoostProviders.ShieldRechargeRateBoostProviders);
        }

        base.OnShipCompleted();
        _shieldController.SceneObject.IsActive = true;
    }

    protected override void EndLife()
    {
        base.EndLife();
        _shieldController.EndLife();
        _shieldController.SceneObject.IsActive = false;
    }
}
