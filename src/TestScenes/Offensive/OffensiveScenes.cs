using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test.Offensive;

internal sealed class OffensiveScenes() : SceneFamily("Offensive")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("OffensiveTurret", stage => new OffensiveTurretTestGod { CloseUpCamera = PlaceDuel(stage, Buildings.Artillery) })
            .Within(20, "the factory is hit", god => god.Target.LastDamagedSource is not null),

        Scene("MultiTurret", stage => new MultiTurretTestGod { CloseUpCamera = PlaceDuel(stage, Buildings.Broadsides) })
            .Within(20, "the factory is hit", god => god.Target.LastDamagedSource is not null),

        Scene("Railgun", stage => new RailgunTestGod
            {
                Railgun = stage.Place(Buildings.RailCannon, x: -15),
                Target = stage.Place(Buildings.AirFactory, x: 15, y: 3),
            })
            .Within(10, "two slugs destroy the factory", god => god.Target.IsDestroyed),

        Scene("IonCannon", stage => new IonCannonTestGod
            {
                IonCannon = stage.Place(Buildings.IonCannon, x: -18, y: -0.7f),
                EnemyShip = stage.Place(Units.AttackBoat, x: 8),
                EnemyNavalFactory = stage.Place(Buildings.NavalFactory, x: 14, y: -0.6f),
                EnemyCruiser = stage.AddTarget(TargetType.Cruiser, Faction.Reds, x: 19, y: -0.9f, width: 6, height: 3),
            })
            .Within(8, "the beam reaches past the ship and through the factory to the cruiser",
                god => god.EnemyCruiser.LastDamagedSource is not null && god is { EnemyShip.LastDamagedSource: null, EnemyNavalFactory.IsDestroyed: false }),
    ];

    /// <returns>The camera that watches the weapon.</returns>
    private static Camera PlaceDuel(Stage stage, BuildingKey weapon)
    {
        stage.Place(weapon, x: -25, y: 0.2f);
        stage.Place(Buildings.AirFactory, x: 25);
        return stage.AddCloseUp(x: -21, y: 2);
    }
}
