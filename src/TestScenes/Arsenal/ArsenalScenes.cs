using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Buildings;

namespace Ironwake.Scenes.Test.Arsenal;

/// <summary>Every building with a weapon, on either side.</summary>
internal sealed class ArsenalScenes() : SceneFamily("Arsenal")
{
    public override IEnumerable<TestScene> Describe() =>
        from key in Buildings.AllKeys.IntersectBy(BuildableContent.Buildings.Names, key => key.PrefabName)
        let row = BuildableContent.Buildings.Read(key.PrefabName)
        where row is TurretRow
        from side in (Faction[])[Faction.Blues, Faction.Reds]
        select Describe(key, row.Weapons[0].Turret.AttackCapabilities[0], side);

    private TestScene Describe(BuildingKey key, TargetType prey, Faction side)
    {
        float forward = side == Faction.Blues ? 1 : -1;
        Faction enemy = Utils.Helper.GetOppositeFaction(side);
        return Scene($"{key.PrefabName}/{side}", stage => new ArsenalTestGod
            {
                Key = key,
                Own = stage.Place(Hulls.Trident, x: -forward * Helper.CruiserOffsetInM),
                Enemy = stage.Place(Hulls.Raptor, x: forward * Helper.CruiserOffsetInM),
                HasRockets = prey == TargetType.Rocket,
                Intruder = prey switch
                {
                    TargetType.Ships => stage.AddTarget(prey, enemy, x: -forward * 6, y: -1.1f, width: 2.5f),
                    TargetType.Aircraft => stage.AddTarget(prey, enemy, x: 0, y: 12, width: 2, height: 0.6f),
                    _ => null,
                },
            })
            .Within(20, "it hits", god => god.HasHit);
    }
}
