using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.ProgressBars;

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
        base.OnShipCompleted();
        _shieldController.SceneObject.IsActive = true;
    }

    protected override void EndLife()
    {
        base.EndLife();
        _shieldController.EndLife();
    }
}
