using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Bench.Battles;

/// <summary>
/// 40 buildings a side, with as many units as the game allows and with twice as many, half of them ships and half
/// aircraft. Counted is all that the main thread does in a frame, also the making of replacements; not the graphics
/// card's work, the handing over to it, or what other threads do (mixing sound, painting pictures).
/// </summary>
internal sealed class FullBattleBenchmark : IBenchmark
{
    private const int BuildingsPerSide = 40;
    private const int WarmUpInS = 30;
    private const int UnmeasuredBattles = 3;

    // With their usual health, so many would kill each other within seconds.
    public const float Toughness = 10;

    private static readonly UnitKey[] Ships =
    [
        Units.AttackBoat, Units.Frigate, Units.AttackRIB, Units.Destroyer, Units.GunBoat,
        Units.FlakTurtle, Units.AttackBoat, Units.RocketTurtle, Units.Frigate, Units.SiegeDestroyer,
    ];

    private static readonly UnitKey[] Aircraft =
        [Units.Bomber, Units.Fighter, Units.Gunship, Units.SteamCopter, Units.MissileFighter, Units.StratBomber];

    private static readonly BuildingKey[] Structures =
    [
        Buildings.DroneStation, Buildings.ShipTurret, Buildings.AirTurret, Buildings.Artillery, Buildings.ShieldGenerator,
        Buildings.DroneStation4, Buildings.Mortar, Buildings.SamSite, Buildings.RocketLauncher, Buildings.TeslaCoil,
        Buildings.AirFactory, Buildings.FlakTurret, Buildings.CIWS, Buildings.GatlingMortar, Buildings.LocalBooster,
        Buildings.ControlTower, Buildings.Coastguard, Buildings.LasCannon, Buildings.MLRS, Buildings.Broadsides,
    ];

    public string Name => "fullBattle";

    public void Run(Table table)
    {
        // Code is compiled in its final form only after it has run for some seconds, and a battle is over sooner.
        for (int i = 0; i < UnmeasuredBattles; i++)
            Fight(2 * Constants.POPULATION_LIMIT, Toughness, isDrawn: false);

        foreach (int units in (int[])[Constants.POPULATION_LIMIT, 2 * Constants.POPULATION_LIMIT])
        {
            Measure(table, $"{units} units a side, losses replaced at once", units, Toughness);
            Measure(table, $"{units} units a side, nothing dies or is repaired", units, Force.Immortal);
        }
    }

    public static void Muster(Force force, int numOfUnits)
    {
        force.Add(BuildingsPerSide, Structures);
        force.Add(numOfUnits / 2, Ships);
        force.Add(numOfUnits / 2, Aircraft);
    }

    private static void Measure(Table table, string name, int unitsPerSide, float toughness)
    {
        Measurement unseen = Fight(unitsPerSide, toughness, isDrawn: false);
        Measurement drawn = Fight(unitsPerSide, toughness, isDrawn: true);
        if ((unseen.HitsPerS, unseen.LossesPerS) != (drawn.HitsPerS, drawn.LossesPerS))
            throw new InvalidOperationException("The battle goes another way when it is drawn.");

        table.Add(name, unseen.Costs.OverallTimesRealTime, "times real time");
        table.Add("  in its quickest stretch", unseen.Costs.TimesRealTime, "times real time");
        table.Add("  a frame that nobody draws", unseen.Costs.MeanInMs, "ms");
        table.Add("  a frame with its draw list, the whole sea in view", drawn.Costs.MeanInMs, "ms");
        table.Add("  one such frame in a hundred", drawn.Costs.SlowInMs, "ms or more");
        table.Add("  garbage", drawn.Costs.BytesPerFrame, "bytes a frame");
        table.Add("  projectiles in the air", drawn.Costs.ProjectilesInTheAir, "");
        table.Add("  hits", drawn.HitsPerS, "a second");
        table.Add("  losses", drawn.LossesPerS, "a second");
    }

    private static Measurement Fight(int unitsPerSide, float toughness, bool isDrawn)
    {
        using RunningBattle battle = new(isDrawn, hasOpponent: false);
        Force[] forces = battle.TakeOverBothSides(toughness);
        foreach (Force force in forces)
            Muster(force, unitsPerSide);

        float start = GameHost.Current.Clock.Time;
        FrameCosts.Measure(battle, WarmUpInS, Frame);
        FrameCosts costs = FrameCosts.MeasureBest(battle, Frame);
        float allInS = GameHost.Current.Clock.Time - start;
        return new Measurement(costs, forces.Sum(force => force.HitsTaken) / allInS, forces.Sum(force => force.Losses) / allInS);

        void Frame()
        {
            foreach (Force force in forces)
                force.ReplaceLosses();
            battle.Advance();
            if (isDrawn)
                battle.BuildFrame();
        }
    }

    private sealed record Measurement(FrameCosts Costs, float HitsPerS, float LossesPerS);
}
