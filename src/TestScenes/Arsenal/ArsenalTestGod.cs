using Ironwake.Engine.Physics;
using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Arsenal;

/// <summary>One building with a weapon stands on a real cruiser and meets what it was made for.</summary>
internal sealed class ArsenalTestGod : TestGodBase
{
    private const float ShipSpeedInMPerS = 1.5f;
    private const float AircraftSpeedInMPerS = 6;

    private IBuilding _building = null!;

    public required BuildingKey Key { get; init; }
    public required Cruiser Own { get; init; }
    public required Cruiser Enemy { get; init; }

    /// <summary>A ship or an aircraft that makes for the cruiser, for a weapon against those.</summary>
    public TestTarget? Intruder { get; init; }

    /// <summary>Whether the enemy fires rockets, for a weapon against those.</summary>
    public bool HasRockets { get; init; }

    public bool HasHit => (Intruder, HasRockets) switch
    {
        ({ } intruder, _) => intruder.LastDamagedSource == _building,
        (_, true) => All<RocketTarget>().Any(rocket => rocket.LastDamagedSource == _building) || Enemy.LastDamagedSource is not null,
        _ => Enemy.LastDamagedSource == _building,
    };

    protected override void Setup(Helper helper)
    {
        bool isOnTheLeft = Own.Position.X < 0;
        helper.SetupCruisers(isOnTheLeft ? Own : Enemy, isOnTheLeft ? Enemy : Own);

        _building = Helper.Construct(Own, Key);
        if (HasRockets)
            Helper.Construct(Enemy, Buildings.RocketLauncher);

        if (Intruder is null)
            return;

        float speed = Intruder.TargetType == TargetType.Ships ? ShipSpeedInMPerS : AircraftSpeedInMPerS;
        Intruder.SceneObject.GetRequiredComponent<Body>().Velocity = new Vector2(isOnTheLeft ? -speed : speed, 0);
    }
}
