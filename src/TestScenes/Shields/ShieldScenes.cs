/*
 * Describes three scenes in which shields are clicked, approached and shot at. Each places its
 * objects on the stage, hands them to a test god that begins them, and chains expectations with
 * time limits that read the god's properties.
 */
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

namespace Ironwake.Scenes.Test.Shields;

internal sealed class ShieldScenes() : SceneFamily("Shields")
{
    /// <summary>
    /// In "Detection" the boats start at 14 and 18 and the generators stand at -10 and -6, so the
    /// nearer shield is index 1. In "UnderFire" the health is compared at the very moment the
    /// shield breaks, which shows that nothing got through before.
    /// </summary>
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Click", stage => new ShieldClickTestGod { Generator = PlaceGenerator(stage, x: 0) })
            .Within(2, "the shield is up", god => god.Generator.BuildableState == BuildableState.Completed)
            .ThenClick(god => god.Generator)
            .Within(1, "its generator has heard the click", god => god.NumOfClicks == 1),
        Scene("Detection", stage => new ShieldDetectionTestGod
            {
                Generators = [PlaceGenerator(stage, x: -10), PlaceGenerator(stage, x: -6)],
                AttackBoats = [stage.Place(Units.AttackBoat, x: 14), stage.Place(Units.AttackBoat, x: 18)],
            })
            .Within(15, "the boats fire at the nearer shield", god => god.Generators[1].Shield.LastDamagedSource is not null)
            .Throughout(3, "they stay outside", god => god.AttackBoats.All(boat => boat.Position.X > -1)),
        Scene("UnderFire", stage => new ShieldTestsGod
            {
                Generator = PlaceGenerator(stage, x: 4),
                Barrel = PlaceBarrel(stage, x: -8),
            })
            .Within(120, "the shield breaks", god => god.Generator.Shield.IsDestroyed)
            .After(0, "the generator was unharmed so far", god => god.Generator.Health == god.Generator.MaxHealth)
            .Within(5, "it is hit now", god => god.Generator.Health < god.Generator.MaxHealth),
    ];

    private static ShieldGenerator PlaceGenerator(Stage stage, float x)
    {
        // Shows the ground on both sides as well, so a generator at 4 brings -1 to 9 into view.
        stage.Show(x - 5, 5);
        stage.Show(x + 5, 5);
        return stage.Place<ShieldGenerator>(Buildings.ShieldGenerator, x);
    }

    /// <summary>The barrel of a turret that is only there to carry it.</summary>
    private static BarrelController PlaceBarrel(Stage stage, float x)
    {
        BarrelController barrel = stage.Place<BarrelController>(Buildings.CIWS, x, y: 2);
        // Moves the barrel from its turret to the stage's root, so that it stands on its own.
        barrel.SceneObject.SetParent(stage.Root);
        return barrel;
    }
}
