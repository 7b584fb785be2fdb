/*
 * Sets up one lane of the accuracy scene: Initialise reads the barrel's accuracy into the label,
 * then starts the factory before the turret that is given it as a target.
 */
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>One turret of a given accuracy shells an air factory of its own.</summary>
internal sealed class AccuracyTest : CameraScenario
{
    public required WorldText Label { get; init; }
    public required IBuilding Turret { get; init; }
    public required IBuilding AirFactory { get; init; }

    public void Initialise(Helper helper)
    {
        // At most two decimals are shown, so 0.25 reads 25% and 0.125 would read 12.5%.
        Label.Text = $"{Find<BarrelController>().TurretStats.Accuracy * 100:0.##}%";
        helper.InitialiseBuilding(AirFactory);
        AirFactory.StartConstruction();
        helper.InitialiseBuilding(Turret, Faction.Reds, targetFactories: helper.CreateTargetFactories(AirFactory.StageObject));
        Turret.StartConstruction();
    }
}
