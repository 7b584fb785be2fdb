using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Balancing.Units;

/// <summary>Two factories with as many drones make one kind of unit each, until one of them is destroyed.</summary>
internal class FactoryVsFactoryTest(Stage stage, UnitKey leftUnit, UnitKey rightUnit) : MatchUp(stage)
{
    private const float FactoryXInM = 25;

    private readonly IFactory _leftFactory = stage.Place<IFactory>(FactoryOf(leftUnit), -FactoryXInM);
    private readonly IFactory _rightFactory = stage.Place<IFactory>(FactoryOf(rightUnit), FactoryXInM);

    public required int NumOfDrones { get; init; }

    public override void Initialise(Helper baseHelper)
    {
        Helper helper = new(baseHelper, NumOfDrones, BuildSpeedMultiplier);
        DetailsText.Text = $"Drones: {NumOfDrones}  {leftUnit.PrefabName} vs {rightUnit.PrefabName}";
        (ICruiser left, ICruiser right) = CreateCruisers(helper, _leftFactory.Position, _rightFactory.Position);
        BuildableInitialisationArgs leftArgs = helper.CreateSide(left, right, CreateAircraftProvider(helper, left, right));
        BuildableInitialisationArgs rightArgs = helper.CreateSide(right, left, CreateAircraftProvider(helper, right, left));

        BuildFactory(helper, _leftFactory, leftArgs, leftUnit, FindWaitInS(leftUnit, rightUnit));
        BuildFactory(helper, _rightFactory, rightArgs, rightUnit, FindWaitInS(rightUnit, leftUnit));
        _leftFactory.Destroyed += (_, _) => OnScenarioComplete(winner: Direction.Right);
        _rightFactory.Destroyed += (_, _) => OnScenarioComplete(winner: Direction.Left);
    }

    /// <summary>Nothing for a battle's routes between the two factories.</summary>
    protected virtual AircraftProvider? CreateAircraftProvider(Helper helper, ICruiser parent, ICruiser enemy) => null;

    /// <summary>The cheaper unit is begun later, so that the first two are complete together.</summary>
    protected virtual float FindWaitInS(UnitKey unit, UnitKey enemyUnit) =>
        Math.Max(0, enemyUnit.Template.CostInDroneS - unit.Template.CostInDroneS) / NumOfDrones / BuildSpeedMultiplier;
}
