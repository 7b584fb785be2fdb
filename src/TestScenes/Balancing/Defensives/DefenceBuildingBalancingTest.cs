using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Scenes.Test.Balancing.Spawners;

namespace Ironwake.Scenes.Test.Balancing.Defensives;

/// <summary>Defences are built on the right. Then a factory on the left sends attackers until the last defence has fallen.</summary>
internal abstract class DefenceBuildingBalancingTest : MatchUp
{
    private const int DEFENCE_BUILDINGS_OFFSET_IN_M = 15;
    private const int DEFENCE_BUILDINGS_GROUP_GAP_IN_M = 1;
    private const float DEFENCE_BUILDING_SPACING_MULTIPLIER = 4;
    private const string DEFENCE_BUILDINGS_COST_PREFIX = "Building cost (drone seconds): ";
    private const float FactoryXInM = -35;

    private readonly IFactory _offensiveFactory;
    private readonly WorldText _buildingCostText;
    private List<IBuildable> _defenceBuildings = [];

    protected DefenceBuildingBalancingTest(Stage stage, BuildingKey factory) : base(stage)
    {
        _offensiveFactory = stage.Place<IFactory>(factory, FactoryXInM);
        _buildingCostText = AddText("BuildingCostText", x: 0, line: 1);
        stage.Show(-FactoryXInM, 0);
    }

    public required int NumOfUnitDrones { get; init; }

    public int NumOfBasicDefenceBuildings { get; init; }

    public int NumOfAdvancedDefenceBuildings { get; init; }

    public int DefenceCostInDroneS { get; private set; }

    /// <summary>The god says which, for all match-ups of its scene.</summary>
    public (UnitKey Unit, BuildingKey Basic, BuildingKey Advanced) Keys { get; set; }

    public override void Initialise(Helper baseHelper)
    {
        Helper helper = new(baseHelper, NumOfUnitDrones, BuildSpeedMultiplier);
        Vector2 front = new((int)Centre.X + DEFENCE_BUILDINGS_OFFSET_IN_M, 0);
        (ICruiser left, ICruiser right) = CreateCruisers(helper, _offensiveFactory.Position, front);
        BuildableInitialisationArgs attackers = helper.CreateSide(left, right, CreateAircraftProvider(left.Position, front));
        _defenceBuildings = SpawnDefences(new BuildingSpawner(helper), helper.CreateSide(right, left), front);
        StandInFor(right, _defenceBuildings);

        DefenceCostInDroneS = _defenceBuildings.Sum(defence => (int)defence.CostInDroneS);
        DetailsText.Text = $"Drones: {NumOfUnitDrones}  AA: {NumOfBasicDefenceBuildings}  SS: {NumOfAdvancedDefenceBuildings}";
        _buildingCostText.Text = DEFENCE_BUILDINGS_COST_PREFIX + DefenceCostInDroneS;

        _offensiveFactory.Destroyed += (_, _) => OnScenarioComplete(winner: Direction.Right);
        int numOfUnfinished = _defenceBuildings.Count;
        foreach (IBuildable defence in _defenceBuildings)
        {
            Enlist(defence);
            defence.Destroyed += OnDefenceDestroyed;
            defence.CompletedBuildable += (_, _) =>
            {
                if (--numOfUnfinished == 0)
                    BuildFactory(helper, _offensiveFactory, attackers, Keys.Unit);
            };
        }
    }

    protected virtual AircraftProvider? CreateAircraftProvider(Vector2 factoryPosition, Vector2 defencePosition) => null;

    private List<IBuildable> SpawnDefences(BuildingSpawner spawner, BuildableInitialisationArgs args, Vector2 position)
    {
        List<IBuildable> basic = spawner.SpawnBuildables(
            Keys.Basic, NumOfBasicDefenceBuildings, args, position, DEFENCE_BUILDING_SPACING_MULTIPLIER);
        position.X = (basic.LastOrDefault()?.Position.X ?? position.X) + DEFENCE_BUILDINGS_GROUP_GAP_IN_M;
        List<IBuildable> advanced = spawner.SpawnBuildables(
            Keys.Advanced, NumOfAdvancedDefenceBuildings, args, position, DEFENCE_BUILDING_SPACING_MULTIPLIER);
        return [.. basic, .. advanced];
    }

    private void OnDefenceDestroyed(object? sender, DestroyedEventArgs e)
    {
        if (_defenceBuildings.TrueForAll(defence => defence.IsDestroyed))
            OnScenarioComplete(winner: Direction.Left);
    }
}
