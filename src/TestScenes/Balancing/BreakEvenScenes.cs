using Ironwake.Scenes.Test.Balancing.Siege;
using Ironwake.Scenes.Test.Balancing.Tables;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>
/// Every defence beats what it is there to answer, and not by much. One fight is luckier than the mean of several, so
/// these leave room on both sides of the band; the tables of <see cref="BreakEven"/> have the figures.
/// </summary>
internal sealed class BreakEvenScenes() : SceneFamily("BreakEven")
{
    private const float CheapWave = 0.85f;
    private const float DearWave = 1.9f;

    /// <summary>Now and then the blast of a flying bomb takes a turret with it.</summary>
    private const float CheapRammingWave = 0.7f;

    private const float SpacingInM = 130;

    public override IEnumerable<TestScene> Describe() => BreakEven.Answers.SelectMany(IEnumerable<TestScene> (answer) =>
        answer.Attacker is UnitKey unit
            ?
            [
                Assault(answer.Defence, unit, FindCheapWave(unit), winner: Direction.Right),
                Assault(answer.Defence, unit, DearWave, winner: Direction.Left),
            ]
            : [Barrage(answer.Defence, answer.Attacker)]);

    private static float FindCheapWave(UnitKey unit) => unit == StaticPrefabKeys.Units.Kamikazee ? CheapRammingWave : CheapWave;

    private TestScene Assault(BuildingKey defence, UnitKey unit, float costRatio, Direction winner) =>
        Scene($"{defence.PrefabName}/{unit.PrefabName}/{(winner == Direction.Right ? "Cheap" : "Dear")}", stage =>
                (TestGodBase)new Bout<AssaultTest>(inner => new AssaultTest(inner, unit, defence, costRatio)).Build(stage))
            .Within(AssaultTest.LimitInS + 1, "", god => god.All<AssaultTest>()[0].IsOver)
            .After(0, winner == Direction.Right ? "the defence wins" : "the attack wins", god => god.All<AssaultTest>()[0].Winner == winner);

    private TestScene Barrage(BuildingKey guard, BuildableKey gun) =>
        Scene($"{guard.PrefabName}/{gun.PrefabName}", stage =>
            {
                stage.AddScenario(-SpacingInM / 2, inner => new SiegeTest(inner, gun, guards: []));
                stage.AddScenario(SpacingInM / 2, inner => new SiegeTest(inner, gun, [guard]));
                return new MatchUpTestGod<SiegeTest>();
            })
            .After(BreakEven.BarrageInS, "the guard is worth a little more than it costs", god =>
                new BreakEven(gun, guard).FindCancelledCost(god.Scenarios[0].HullDamage, god.Scenarios[1].HullDamage)
                    is > CheapWave and < DearWave);
}
