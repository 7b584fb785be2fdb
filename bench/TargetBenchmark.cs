/*
 * Times physics steps in which turrets on two sides detect, filter and rank passing units, and
 * compares 20 and 40 turrets a side with 10. Measure builds a fresh GameHost, places turrets in
 * mirrored pairs and lets 60 units of both factions drift between them. CreateTurret wires the
 * chain from detector to consumer, and CreateTarget makes a unit. The step also turns units back
 * at the edge, so that they keep crossing the ranges.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetFinders.Filters;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Targets.TargetTrackers.Ranking;
using Ironwake.Utils;

namespace Ironwake.Bench;

/// <summary>Turrets of both sides that look for targets, while units sail and fly through their ranges.</summary>
internal sealed class TargetBenchmark : IBenchmark
{
    private const int Targets = 60;
    private const float TurretRange = 25;
    /// <summary>
    /// Turrets stand 35 to 45 from the middle and units turn at 35. A turret at 40 with a range of
    /// 25 reaches in to 15, so units come and go.
    /// </summary>
    private const float CruiserDistance = 35;
    private const int WarmUpSteps = 200;
    private const int Steps = 1000;

    public string Name => "targets";

    public void Run(Table table)
    {
        // The result is dropped: this round is there to get the code compiled before the first
        // figure counts.
        Measure(40);
        double few = Measure(10);
        table.Add($"target step, 10 turrets a side, {Targets} moving targets", few, "ms");
        foreach (int turrets in (int[])[20, 40])
        {
            double many = Measure(turrets);
            table.Add($"target step, {turrets} turrets a side", many, "ms");
            table.Add($"target step, {turrets} turrets a side against 10", many / few, "times");
        }
    }

    private static double Measure(int turretsPerSide)
    {
        using GameHost host = new();
        PhysicsLayers.SetUp(host.Physics);
        // The same number of turrets gives the same scene each time. Turrets draw their numbers
        // first, so the units start elsewhere when the number changes.
        Random random = new(1);
        for (int i = 0; i < turretsPerSide; i++)
        {
            float place = CruiserDistance + random.NextSingle() * 10;
            host.Scenes.Active.Add(CreateTurret(-place, Faction.Reds));
            host.Scenes.Active.Add(CreateTurret(place, Faction.Blues));
        }

        List<Body> bodies = [];
        // Factions alternate, 30 units each, so both sides have enemies to find.
        for (int i = 0; i < Targets; i++)
            bodies.Add(CreateTarget(host, random, i % 2 == 0 ? Faction.Blues : Faction.Reds));

        for (int i = 0; i < WarmUpSteps; i++)
            Step();
        return Stopclock.MedianInMs(Steps, Step);

        void Step()
        {
            host.Physics.Step(Clock.DefaultStepLength);
            foreach (Body body in bodies)
            {
                // Points the speed towards the middle whatever its sign was: at X = 36 both 3 and
                // -3 become -3, so a unit still outside is not turned round again.
                if (MathF.Abs(body.Position.X) > CruiserDistance)
                    body.Velocity = new Vector2(-MathF.CopySign(body.Velocity.X, body.Position.X), 0);
            }
        }
    }

    private static SceneObject CreateTurret(float x, Faction enemy)
    {
        SceneObject turret = new("Turret");
        turret.Transform.Position2D = new Vector2(x, 0);
        turret.AddComponent<CircleShape>();
        CircleTargetDetectorController detector = turret.AddComponent<CircleTargetDetectorController>();
        detector.Initialise(TurretRange);

        // Each stage wraps the one before: the finder takes the detector and admits one faction,
        // the tracker ranks what is found, and the processor serves the consumer.
        RangedTargetFinder finder = new(detector, new FactionTargetFilter(enemy));
        TargetProcessor processor = new(new RankedTargetTracker(finder, new ShipTargetRanker()));
        processor.AddTargetConsumer(new Barrel());
        return turret;
    }

    private static Body CreateTarget(GameHost host, Random random, Faction faction)
    {
        SceneObject unit = new("Unit");
        unit.AddComponent(new BoxShape(new Vector2(4, 1)));
        unit.AddComponent(new Drifter(faction));
        Body body = unit.AddComponent(new Body { IsKinematic = true });
        // X lies between -35 and 35 and height between 0 and 15. Speed is -5 to 5 along X only, so
        // a unit keeps its height.
        body.Position = new Vector2((random.NextSingle() - 0.5f) * 2 * CruiserDistance, random.NextSingle() * 15);
        body.Velocity = new Vector2(random.NextSingle() * 10 - 5, 0);
        host.Scenes.Active.Add(unit);
        return body;
    }

    /// <summary>
    /// Only stores the target, so that no aiming or firing is timed.
    /// </summary>
    private sealed class Barrel : ITargetConsumer
    {
        public ITarget? Target { get; set; }
    }

    private sealed class Drifter : Target
    {
        public Drifter(Faction faction) : base(maxHealth: 100) => Faction = faction;

        public override TargetType TargetType => TargetType.Ships;

        /// <summary>
        /// Matches the BoxShape that CreateTarget adds; change the two together.
        /// </summary>
        public override Vector2 Size => new(4, 1);
    }
}
