/*
 * Times physics steps with 300, 1000 and 3000 moving circles and shows how the cost grows with
 * their number. Each call of Measure builds its own GameHost, scatters kinematic bodies over
 * Battlefield and takes the median step after a warm-up. KeepInside runs after each step, within
 * the measured time, and sends strays back so that the crowd stays dense.
 */
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Bench;

/// <summary>Physics steps with many small things that fly about over a battlefield and meet each other.</summary>
internal sealed class PhysicsBenchmark : IBenchmark
{
    private const int WarmUpSteps = 200;
    private const int Steps = 400;
    private static readonly Rect Battlefield = new(-60, 0, 120, 40);

    public string Name => "physics";

    public void Run(Table table)
    {
        // The first round is for the compiler, which needs to see what is called often.
        Measure(300);
        double few = Measure(300);
        table.Add("physics step, 300 moving shapes", few, "ms");
        foreach (int count in (int[])[1000, 3000])
        {
            double many = Measure(count);
            table.Add($"physics step, {count} moving shapes", many, "ms");
            // For 3000 shapes, 10 would mean that the cost grows in proportion to their number;
            // more means that it grows faster.
            table.Add($"physics step, {count} moving shapes against 300", many / few, "times");
        }
    }

    private static double Measure(int count)
    {
        using GameHost host = new();
        // The fixed seed gives the same flyers in each run, and the 300 are the first of the 1000.
        Random random = new(1);
        List<Body> bodies = [];
        for (int i = 0; i < count; i++)
        {
            SceneObject flyer = new("Flyer");
            flyer.AddComponent(new CircleShape(0.25f));
            Body body = flyer.AddComponent(new Body { IsKinematic = true });
            body.Position = Battlefield.Min + new Vector2(random.NextSingle(), random.NextSingle()) * Battlefield.Size;
            body.Velocity = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * 20;
            bodies.Add(body);
            host.Scenes.Active.Add(flyer);
        }

        for (int i = 0; i < WarmUpSteps; i++)
            Step();
        return Stopclock.MedianInMs(Steps, Step);

        void Step()
        {
            host.Physics.Step(Clock.DefaultStepLength);
            foreach (Body body in bodies)
                KeepInside(body);
        }
    }

    private static void KeepInside(Body body)
    {
        Vector2 place = body.Position;
        Vector2 velocity = body.Velocity;
        // Sets the sign towards the centre instead of flipping it. A body at X = 61 with speed 8
        // gets -8 and keeps it while still outside, where a flip at each step would trap it there.
        if (place.X < Battlefield.X || place.X > Battlefield.Max.X)
            velocity.X = MathF.CopySign(velocity.X, Battlefield.Centre.X - place.X);
        if (place.Y < Battlefield.Y || place.Y > Battlefield.Max.Y)
            velocity.Y = MathF.CopySign(velocity.Y, Battlefield.Centre.Y - place.Y);
        body.Velocity = velocity;
    }
}
