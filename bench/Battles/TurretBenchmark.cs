using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Bench.Battles;

/// <summary>
/// The quickest guns of both sides against unarmed aircraft that cross the sea, and against each other. Nothing dies.
/// A step is charged with all that its frames do besides (effects, backdrop, interface), but for the draw list.
/// </summary>
internal sealed class TurretBenchmark : IBenchmark
{
    private const int TargetsPerSide = 30;

    // Until gatling mortars fire at their full rate.
    private const int WarmUpInS = 90;

    private static readonly BuildingKey[] Turrets =
    [
        Buildings.GatlingMortar, Buildings.UltraCIWS, Buildings.AirTurret, Buildings.FlakTurret, Buildings.CIWS,
        Buildings.GatlingMortar, Buildings.UltraCIWS, Buildings.AirTurret, Buildings.GatlingMortar, Buildings.CIWS,
    ];

    public string Name => "turrets";

    public void Run(Table table)
    {
        double? fewest = null;
        foreach (int turrets in (int[])[10, 20, 40])
        {
            FrameCosts costs = Measure(turrets);
            table.Add(
                $"step, {turrets} turrets a side, {2 * TargetsPerSide} moving targets",
                costs.MeanInMs * Clock.DefaultStepLength / Clock.FrameLength,
                "ms");
            fewest ??= costs.MeanInMs;
            table.Add("  against 10 turrets a side", costs.MeanInMs / fewest.Value, "times");
            table.Add("  shells in the air", costs.ProjectilesInTheAir, "");
            table.Add("  garbage", costs.BytesPerFrame, "bytes a frame");
        }
    }

    private static FrameCosts Measure(int turretsPerSide)
    {
        using RunningBattle battle = new(isDrawn: true, hasOpponent: false);
        foreach (Force force in battle.TakeOverBothSides(Force.Immortal))
        {
            force.Add(turretsPerSide, Turrets);
            force.Add(TargetsPerSide, [Units.TestAircraft]);
        }

        FrameCosts.Measure(battle, WarmUpInS, battle.Advance);
        return FrameCosts.MeasureBest(battle, battle.Advance);
    }
}
