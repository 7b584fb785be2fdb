/*
 * Builds the list of balance tables that the report fights and prints. Create combines groups of
 * the Roster, and a pairing function decides how each two meet: Even seeks a break-even cost, Wave
 * sets rows of like cost, Stream sends a factory's units at defences, Factories sets two factories
 * going, and Sieges aims at a hull. All but Even end in Pair, which wraps the match-up in a Bout.
 * Numbers and costs are settled during Create, but a fight runs only when its pairing is measured.
 */
using Ironwake.Scenes.Test.Balancing.Defensives;
using Ironwake.Scenes.Test.Balancing.Groups;
using Ironwake.Scenes.Test.Balancing.Siege;
using Ironwake.Scenes.Test.Balancing.Units;

namespace Ironwake.Scenes.Test.Balancing.Tables;

/// <summary>Everything against everything that it can meet. The pairings come from the <see cref="Roster"/>.</summary>
internal static class BalanceTables
{
    private const int NumOfDrones = 12;
    /// <summary>
    /// A floor for the dearer side of a wave, but only a target for the defences of a stream, which
    /// may round to less.
    /// </summary>
    private const int LeastBudgetInDroneS = 480;
    private const int MostBuildings = 10;
    private const int WaveOffsetInM = 25;

    private static readonly string WaveLegend =
        "A wave against a row of about the same cost. Cell: their numbers, result, winner's health";

    private static readonly string StreamLegend =
        $"A factory with {NumOfDrones} drones against defences of about {LeastBudgetInDroneS}. Cell: buildings, result";

    private static readonly string FactoryLegend = $"Two factories with {NumOfDrones} drones each, until one falls. Cell: result";

    private static readonly string EvenLegend =
        "A wave against defences on a hull. Cell: what the wave must cost to win, if they cost 1; mean, least and most of five seeds";

    private static IEnumerable<BuildingKey> ShipGuns => Roster.DefencesAgainst(TargetType.Ships).Except(Roster.Offence);

    private static IEnumerable<BuildingKey> Guards => [.. Roster.Shields, .. Roster.DefencesAgainst(TargetType.Rocket)];

    /// <summary>
    /// The order here is the order of printing, and a table's name is the first part of what a
    /// filter matches.
    /// </summary>
    public static List<BalanceTable> Create() =>
    [
        new("EvenSea", EvenLegend, AssaultTest.LimitInS, Cross(Roster.Ships.Where(key => key.CanHit(TargetType.Cruiser)), ShipGuns, Even)),
        new("EvenAir", EvenLegend, AssaultTest.LimitInS, Cross(Roster.Raiders, Roster.DefencesAgainst(TargetType.Aircraft), Even)),
        new(
            "EvenGuns",
            "One guard against one gun. Cell: the cost of the part of the gun whose damage is kept off, if the guard costs 1",
            BreakEven.BarrageInS,
            Cross(Roster.Offence.Where(key => key.BuildingCategory == BuildingCategory.Offence), Guards, Even)),
        new("SeaWave", WaveLegend, 180, Cross(Roster.Ships, Roster.DefencesAgainst(TargetType.Ships), Wave)),
        new("AirWave", WaveLegend, 180, Cross(Roster.Aircraft, Roster.DefencesAgainst(TargetType.Aircraft), Wave)),
        new("ShieldWave", WaveLegend, 180, Cross(Roster.Raiders, Roster.Shields, Wave)),
        new("ShipWave", WaveLegend, 180, EachPair(Roster.Ships, Wave)),
        new("SeaStream", StreamLegend, 300, Cross(Roster.Ships, ShipGuns, Stream)),
        new("AirStream", StreamLegend, 300, Cross(Roster.Raiders, Roster.DefencesAgainst(TargetType.Aircraft), Stream)),
        new("Ships", FactoryLegend, 360, EachPair(Roster.Ships, Factories)),
        new("Aircraft", FactoryLegend, 240, EachPair(Roster.Aircraft, Factories)),
        new("SeaAir", FactoryLegend, 300, Cross(Roster.Ships, Roster.Aircraft.Where(key => key.CanHit(TargetType.Ships)), Factories)),
        new(
            "Offence",
            "One building against a hull and what guards it. Cell: result, damage to the hull a second",
            180,
            Sieges(Roster.Offence, [.. Guards])),
        new(
            "Raids",
            $"A factory with {NumOfDrones} drones against a hull and what guards it. Cell: result, damage to the hull a second",
            300,
            Sieges([.. Roster.Ships, .. Roster.Raiders], [.. Roster.Shields])),
    ];

    private static List<Pairing> Cross<TRow, TColumn>(
        IEnumerable<TRow> rows, IEnumerable<TColumn> columns, Func<TRow, TColumn, Pairing> pair) =>
        [.. from row in rows from column in columns select pair(row, column)];

    /// <summary>
    /// Pairs each unit with those before it, so none meets itself and no two meet twice. Of A, B
    /// and C come B-A, C-A and C-B, less those where neither can hit the other.
    /// </summary>
    private static List<Pairing> EachPair(IEnumerable<UnitKey> units, Func<UnitKey, UnitKey, Pairing> pair) =>
    [
        .. from left in units.Index()
            from right in units.Take(left.Index)
            where Fight(left.Item, right)
            select pair(left.Item, right),
    ];

    private static bool Fight(UnitKey one, UnitKey other) => one.CanHit(other.Template.TargetType) || other.CanHit(one.Template.TargetType);

    private static Pairing Even(BuildableKey attacker, BuildingKey defence)
    {
        // One instance serves both watching and measuring, and reads the costs as it is made,
        // while the content is there. The table's limit is ignored because BreakEven applies its
        // own to its fights.
        BreakEven breakEven = new(attacker, defence);
        return new Pairing(attacker, defence, breakEven.Build, _ => breakEven.Describe());
    }

    /// <summary>
    /// The numbers are picked once, so that the fight and its report agree. With a unit at 100 and
    /// an enemy at 120, the choice is 5v4, 500 against 480: 4v4 is cheaper, but its gap of 80 in
    /// 480 is over a tenth. If the caps keep both sides under the budget, First throws and Create
    /// fails.
    /// </summary>
    private static Pairing Wave(UnitKey unit, BuildableKey enemy)
    {
        (int numOfUnits, int numOfEnemies) = FindEvenNumbers(unit, enemy);
        // Ships fight in AircraftVsShieldsTest too. In the report, the switch binds tighter than
        // the plus, so it picks only the last part: the winner's health, or both if nobody won.
        return Pair(
            unit,
            enemy,
            stage => new AircraftVsShieldsTest(stage)
            {
                LeftGroupController = new UnitGroupController(unit, numOfUnits),
                RightGroupController = enemy is UnitKey enemyUnit
                    ? new UnitGroupController(enemyUnit, numOfEnemies)
                    : new BuildingGroupController((BuildingKey)enemy, numOfEnemies),
                LeftOffsetInM = WaveOffsetInM,
                RightOffsetInM = WaveOffsetInM,
            },
            wave => $"{numOfUnits}v{numOfEnemies} {Result(wave)} " + wave.Winner switch
            {
                Direction.Left => $"{wave.Health.Left:0%}",
                Direction.Right => $"{wave.Health.Right:0%}",
                _ => $"{wave.Health.Left:0%}:{wave.Health.Right:0%}",
            });
    }

    private static Pairing Stream(UnitKey unit, BuildingKey defence)
    {
        // At a cost of 200 this is 2.4, so 2 stand; at 1000 it rounds to 0, and the maximum keeps
        // one.
        int count = Math.Max(1, (int)MathF.Round(LeastBudgetInDroneS / defence.Template.CostInDroneS));
        // The type is named to give the two test classes their common base, which is also what
        // Bout looks for in the scene. The god passed in replaces Bout's default.
        return Pair<DefenceBuildingBalancingTest>(
            unit,
            defence,
            stage => unit.UnitCategory == UnitCategory.Naval
                ? new AntiSeaBalancingTest(stage) { NumOfUnitDrones = NumOfDrones, NumOfBasicDefenceBuildings = count }
                : new AntiAirBalancingTest(stage) { NumOfUnitDrones = NumOfDrones, NumOfBasicDefenceBuildings = count },
            stream => $"{count}x {Result(stream)}",
            () => new DefenceBuildingBalancingTestGod(unit, defence, defence));
    }

    /// <summary>
    /// The left unit alone decides. SeaAir has ships on the left, so its aircraft fly by the plain
    /// test's routes and not by RaidRoutes.
    /// </summary>
    private static Pairing Factories(UnitKey left, UnitKey right) => Pair(
        left,
        right,
        stage => left.UnitCategory == UnitCategory.Aircraft
            ? new AirFactoryVsAirFactoryTest(stage, left, right) { NumOfDrones = NumOfDrones }
            : new FactoryVsFactoryTest(stage, left, right) { NumOfDrones = NumOfDrones },
        Result);

    private static List<Pairing> Sieges(IEnumerable<BuildableKey> attackers, List<BuildingKey> guards)
    {
        // The bare hull is the measure for the other columns: what a guard keeps off is the drop
        // from there. Its cost of 0 leaves the number out of the heading.
        BuildingKey shield = Buildings.ShieldGenerator;
        List<(Heading Heading, BuildingKey[] Guards)> columns =
        [
            (new Heading("Hull", 0), []),
            (new Heading("TwoShields", 2 * (int)shield.Template.CostInDroneS), [shield, shield]),
            .. guards.Select(guard => ((Heading)guard, (BuildingKey[])[guard])),
        ];
        // Damage is spread over the whole fight, not the time under fire: 900 lost in 180 s reads
        // 5.
        return
        [
            .. from attacker in attackers
                from column in columns
                select Pair(
                    attacker,
                    column.Heading,
                    stage => new SiegeTest(stage, attacker, column.Guards) { NumOfDrones = NumOfDrones },
                    siege => $"{Result(siege)} {siege.HullDamage / siege.DurationInS:0}"),
        ];
    }

    /// <summary>
    /// Watching uses the Bout's Build and measuring its Fight, which calls the report before its
    /// host is closed, so the report may read the live match-up.
    /// </summary>
    private static Pairing Pair<T>(
        Heading row, Heading column, Func<Stage, T> build, Func<T, string> report, Func<SceneComponent>? createGod = null)
        where T : MatchUp
    {
        Bout<T> bout = new(build, createGod);
        return new Pairing(row, column, bout.Build, limitInS => bout.Fight(limitInS, report));
    }

    private static string Result(MatchUp matchUp) => $"{matchUp.LeftKills}:{matchUp.RightKills} " + matchUp.Winner switch
    {
        Direction.Left => $"W{matchUp.DurationInS:0}",
        Direction.Right => $"L{matchUp.DurationInS:0}",
        _ => "=",
    };

    /// <summary>The smallest rows that are worth the budget and within a tenth of each other, or else the evenest.</summary>
    private static (int Units, int Enemies) FindEvenNumbers(UnitKey unit, BuildableKey enemy) => (
        from enemies in Enumerable.Range(1, enemy is UnitKey ? Constants.POPULATION_LIMIT : MostBuildings)
        from units in Enumerable.Range(1, Constants.POPULATION_LIMIT)
        let costs = (Units: units * unit.Template.CostInDroneS, Enemies: enemies * enemy.Template.CostInDroneS)
        let dearer = Math.Max(costs.Units, costs.Enemies)
        let gap = Math.Abs(costs.Units - costs.Enemies)
        where dearer >= LeastBudgetInDroneS
        orderby Math.Max(gap / dearer, 0.1f), dearer, gap
        select (units, enemies)).First();
}
