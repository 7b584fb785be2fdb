namespace Ironwake.Scenes.Test.Basics;

internal sealed class BasicScenes() : SceneFamily("Basics")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("ShootingRange", stage => new ShootingRangeTestGod
            {
                Turret = stage.Place(Buildings.ShipTurret, x: -5),
                Friend = stage.AddTarget(TargetType.Ships, Faction.Blues, x: 0, y: -1, width: 2),
                Enemy = stage.AddTarget(TargetType.Ships, Faction.Reds, x: 5, y: -1, width: 3, health: 100),
            })
            .Within(20, "the enemy is sunk", god => god.Enemy.IsDestroyed)
            .Throughout(3, "the friend is unharmed", god => god.Friend.Health == god.Friend.MaxHealth)
            .Then(god => god.DestroyTurret())
            .After(1, "the turret is gone", god => !god.Turret.StageObject.IsActiveInHierarchy),

        Scene("TwoCruisers", stage => new TwoCruisersTestGod
            {
                LeftCruiser = stage.Place(Hulls.Trident, x: -15),
                RightCruiser = stage.Place(Hulls.Raptor, x: 15),
            })
            .Within(1, "a turret stands on each cruiser", god => god.All<IBuilding>().Count(building => building.BuildProgress == 1) == 2),
    ];
}
