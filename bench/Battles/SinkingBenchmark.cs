using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Bench.Battles;

/// <summary>The largest effects that the game has, all at once: a nuke, and the end of the built-up cruiser that it hits.</summary>
internal sealed class SinkingBenchmark : IBenchmark
{
    private const int UnmeasuredSinkings = 3;
    private const int MeasuredInS = 8;
    private const int NumOfBuildings = 12;
    private const float LongestFlightInS = 60;

    /// <summary>Less than a nuke takes.</summary>
    private const float RemainingHealth = 1000;

    public string Name => "sinking";

    public void Run(Table table)
    {
        for (int i = 0; i < UnmeasuredSinkings; i++)
            Measure();

        FrameCosts costs = Measure();
        table.Add("a frame of a nuked cruiser's end, with draw list", costs.MeanInMs, "ms");
        table.Add("  one such frame in a hundred", costs.SlowInMs, "ms or more");
    }

    private static FrameCosts Measure()
    {
        using RunningBattle battle = new(isDrawn: true, hasOpponent: false);
        Force[] forces = battle.TakeOverBothSides(toughness: 1);
        forces[0].Add(1, [StaticPrefabKeys.Buildings.NukeLauncher]);
        forces[1].Add(NumOfBuildings, [StaticPrefabKeys.Buildings.ShipTurret, StaticPrefabKeys.Buildings.DroneStation]);
        battle.God.AICruiser.MakeDamagable();
        battle.God.AICruiser.TakeDamage(battle.God.AICruiser.Health - RemainingHealth, damageSource: null);
        while (!battle.God.AICruiser.IsDestroyed)
        {
            if (GameHost.Current.Clock.Time > LongestFlightInS)
                throw new InvalidOperationException("The nuke doesn't sink the cruiser.");
            Frame();
        }

        return FrameCosts.Measure(battle, MeasuredInS, Frame);

        void Frame()
        {
            battle.Advance();
            battle.BuildFrame();
        }
    }
}
