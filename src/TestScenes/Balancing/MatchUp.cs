using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>One fight of a left side against a right one, with a count of what each destroys. It is fought once.</summary>
internal abstract class MatchUp : CameraScenario
{
    /// <summary>The speed at which a player builds.</summary>
    protected const float BuildSpeedMultiplier = 2;

    private const float TextHeightInM = 1.1f;
    private const float LineInM = 1.5f;
    private const float TopLineInM = 30;
    private const float CounterXInM = 22;

    private readonly Stage _stage;
    private readonly List<IBuildable> _fighters = [];
    private readonly List<IFactory> _factories = [];
    private float? _start;
    private float? _end;

    protected MatchUp(Stage stage)
    {
        _stage = stage;
        DetailsText = AddText("DetailsText", x: 0, line: 0);
        LeftKills = AddCounter(-CounterXInM);
        RightKills = AddCounter(CounterXInM);
    }

    /// <summary>What the left side has destroyed.</summary>
    public KillCountController LeftKills { get; }

    public KillCountController RightKills { get; }

    public bool IsOver => _end is not null;

    /// <summary>The side that was left standing; nothing before the end.</summary>
    public Direction? Winner { get; private set; }

    /// <summary>How long the fight has lasted. What is built before it doesn't count.</summary>
    public float DurationInS => (_end ?? Now) - (_start ?? Now);

    protected WorldText DetailsText { get; }

    protected Vector2 Centre => Transform.Position2D;

    private static float Now => GameHost.Current.Clock.Time;

    public abstract void Initialise(Helper baseHelper);

    /// <summary>Two stand-in cruisers that are each other's enemies, at the places for which aircraft make.</summary>
    protected static (ICruiser Left, ICruiser Right) CreateCruisers(Helper helper, Vector2 leftPosition, Vector2 rightPosition)
    {
        ICruiser left = helper.CreateCruiser(Direction.Right, Faction.Blues);
        ICruiser right = helper.CreateCruiser(Direction.Left, Faction.Reds);
        (left.Position, right.Position) = (leftPosition, rightPosition);
        return (left, right);
    }

    /// <summary>Whatever makes for the cruiser, which has no body, finds the foremost of these that still stands.</summary>
    protected static void StandInFor(ICruiser cruiser, IEnumerable<IBuildable> buildables)
    {
        List<IBuildable> row = [.. buildables];
        cruiser.Compute(c => c.Position, _ => (row.Find(buildable => !buildable.IsDestroyed) ?? row[0]).Position);
    }

    protected static BuildingKey FactoryOf(UnitKey unit) =>
        unit.UnitCategory == UnitCategory.Naval ? Buildings.NavalFactory : Buildings.AirFactory;

    protected WorldText AddText(string name, float x, int line) => _stage.AddText(name, x, TopLineInM - line * LineInM, TextHeightInM);

    protected void StartClock() => _start ??= Now;

    /// <summary>Its end is a kill of the other side's, unless it comes with the clearing away.</summary>
    protected void Enlist(IBuildable fighter)
    {
        KillCountController enemyKills = fighter.Faction == Faction.Blues ? RightKills : LeftKills;
        _fighters.Add(fighter);
        fighter.Destroyed += OnDestroyed;

        // A pooled unit is enlisted anew in each of its lives.
        void OnDestroyed(object? sender, DestroyedEventArgs e)
        {
            fighter.Destroyed -= OnDestroyed;
            _fighters.Remove(fighter);
            if (!IsOver)
                enemyKills.AddKill(fighter);
        }
    }

    /// <summary>Builds a factory, and lets it produce when it is complete and has waited.</summary>
    protected void BuildFactory(Helper helper, IFactory factory, BuildableInitialisationArgs side, UnitKey unit, float waitInS = 0)
    {
        factory.CompletedBuildable += (_, _) =>
        {
            StartClock();
            CallAfter(waitInS, () => Produce(factory, unit));
        };
        helper.Begin(factory, side);
    }

    /// <summary>The factory makes one kind of unit without a pause, to the end of the fight.</summary>
    protected void Produce(IFactory factory, UnitKey unit)
    {
        if (IsOver)
            return;

        _factories.Add(factory);
        factory.UnitStarted += (_, e) => Enlist(e.StartedUnit);
        factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(unit));
    }

    /// <summary>Ends the fight and clears away what is left. Only the first call counts.</summary>
    protected void OnScenarioComplete(Direction winner)
    {
        if (IsOver)
            return;

        _end = Now;
        Winner = winner;
        OnEnded();
        _factories.ForEach(factory => factory.StopBuildingUnit());
        foreach (IBuildable fighter in _fighters.ToArray())
            fighter.Destroy();
    }

    /// <summary>The last moment at which the survivors can be looked at.</summary>
    protected virtual void OnEnded() { }

    private KillCountController AddCounter(float x) => new(AddText("KillCountText", x, line: 2), AddText("CostText", x, line: 3));
}
