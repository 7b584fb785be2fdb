using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Cruisers.Slots;
using Ironwake.Scenes.Test.Balancing.Spawners;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Scenes.Test.Balancing.Siege;

/// <summary>
/// One wave against a row of defences on the slots of a real hull. Nothing is mended, for that would cost drone-seconds
/// too. The defence wins only if it destroys the whole wave.
/// </summary>
/// <param name="costRatio">What the wave costs, if the row costs 1.</param>
internal sealed class AssaultTest(Stage stage, UnitKey attacker, BuildingKey defence, float costRatio) : MatchUp(stage)
{
    /// <summary>An attack that lasts so long has found a place where it can't be reached.</summary>
    public const float LimitInS = 240;

    private const float SlipwayXInM = -20;
    private const float LeastSpacing = 1.2f;
    private const float MostSpacing = 1.4f;

    private readonly Cruiser _cruiser = PlaceHull(stage);
    private readonly UserChosenTargetManager _mark = new();
    private readonly List<IBuilding> _defences = [];

    /// <summary>Flying bombs can't be sent against a building. They win by as much harm, wherever it is done.</summary>
    private bool IsRammed => attacker.Template is KamikazeeController or KamikazooController;

    /// <summary>The hull's five deck slots hold two guns against ships and three against aircraft. It has two masts.</summary>
    public static int CountRow(BuildingKey defence) =>
        defence.BuildingCategory == BuildingCategory.Ultra ? 1
        : defence.CanHit(TargetType.Ships) || ((IBuilding)defence.Template).SlotSpecification.SlotType == SlotType.Mast ? 2
        : 3;

    /// <summary>How many attackers cost as much as the row.</summary>
    private static float CountEvenWave(UnitKey attacker, BuildingKey defence) =>
        CountRow(defence) * defence.Template.CostInDroneS / attacker.Template.CostInDroneS;

    public override void Initialise(Helper baseHelper)
    {
        float numOfAttackers = costRatio * CountEvenWave(attacker, defence);
        DetailsText.Text = $"{attacker.PrefabName}: {numOfAttackers:0.0} vs {defence.PrefabName}: {CountRow(defence)}";

        ICruiser home = baseHelper.CreateCruiser(Direction.Right, Faction.Blues);
        home.Position = Centre - new Vector2(Helper.CruiserOffsetInM, 0);
        baseHelper.SetupCruiser(_cruiser, Faction.Reds, Direction.Left, home);
        BuildableInitialisationArgs side = new(baseHelper, parentCruiser: home, enemyCruiser: _cruiser, userChosenTargetManager: _mark);

        ErectDefences();
        Launch(baseHelper, side, numOfAttackers);
        StartClock();
        CallAfter(LimitInS, () => OnScenarioComplete(winner: Direction.Left));
    }

    /// <summary>The view also takes in the half of the sea that the wave comes from.</summary>
    private static Cruiser PlaceHull(Stage stage)
    {
        stage.Show(-Helper.CruiserOffsetInM, 0);
        return stage.Place(Hulls.Trident, Helper.CruiserOffsetInM);
    }

    private void ErectDefences()
    {
        for (int i = 0; i < CountRow(defence); i++)
        {
            IBuilding building = Helper.Erect(_cruiser, defence);
            Enlist(building);
            building.Damaged += (_, _) => Judge();
            _defences.Add(building);
        }

        _defences.Sort((one, other) => one.Position.X.CompareTo(other.Position.X));
        MarkForemostDefence();
        _cruiser.Damaged += (_, _) => Judge();
    }

    private void Launch(Helper helper, BuildableInitialisationArgs side, float numOfAttackers)
    {
        int left = (int)MathF.Ceiling(numOfAttackers);
        List<IBuildable> wave = new UnitSpawner(helper).SpawnBuildables(
            attacker, left, side, Centre + new Vector2(SlipwayXInM, 0), RandomGenerator.Range(LeastSpacing, MostSpacing));

        // The leader stands for the part of an attacker that the budget leaves. It keeps all its guns, so it gets
        // less than that part of its health: as much as lets it fire the shots that such a part would.
        float health = (numOfAttackers - (left - 1)) * numOfAttackers / left;
        wave[0].CompletedBuildable += (_, _) => wave[0].TakeDamage((1 - health) * wave[0].MaxHealth, damageSource: null);

        foreach (IBuildable unit in wave)
        {
            Enlist(unit);
            unit.Destroyed += (_, _) =>
            {
                // After the harm that the last one does as it goes.
                if (--left == 0)
                    CallAfter(0, () => OnScenarioComplete(winner: Direction.Right));
            };
        }
    }

    private void Judge()
    {
        if (IsOver)
            return;

        float healthLeft = _defences.Sum(building => building.Health) - (IsRammed ? _cruiser.MaxHealth - _cruiser.Health : 0);
        if (healthLeft <= 0 || _cruiser.IsDestroyed)
            CallAfter(0, () => OnScenarioComplete(winner: Direction.Left));
        else
            MarkForemostDefence();
    }

    /// <summary>As a good captain would. Ships go for the guns by themselves, and a mark would only lure them within reach.</summary>
    private void MarkForemostDefence()
    {
        if (attacker.UnitCategory == UnitCategory.Aircraft)
            _mark.Target = _defences.Find(building => !building.IsDestroyed);
    }
}
