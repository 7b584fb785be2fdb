/*
 * Times frames of two crowded scenes, one of turning sprites and one of smoke, and counts the
 * bytes that a frame allocates. Run passes Measure a method that fills the active scene and
 * returns the action to do before each frame. Measure warms the scene up, takes the median time,
 * then runs as many frames again for the allocation. Both passes share one GameHost, so the second
 * goes on from where the first stopped.
 */
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Bench;

/// <summary>Whole frames with much to see: everything moves and the list of triangles is made, but no device draws it.</summary>
internal sealed class DrawingBenchmark : IBenchmark
{
    private const int WarmUpFrames = 200;
    private const int Frames = 300;
    private const int SpriteCount = 2000;
    private const int ParticleCount = 5000;

    public string Name => "drawing";

    public void Run(Table table)
    {
        Measure(table, $"frame, {SpriteCount} moving sprites", AddSprites);
        Measure(table, $"frame, {ParticleCount} particles", AddSmoke);
    }

    private static void Measure(Table table, string name, Func<Scene, Action> fill)
    {
        using GameHost host = new();
        SceneObject camera = host.Scenes.Active.Create("Camera");
        camera.AddComponent(new Camera { OrthographicSize = 25 });
        Action move = fill(host.Scenes.Active);
        for (int i = 0; i < WarmUpFrames; i++)
            Frame();

        table.Add(name, Stopclock.MedianInMs(Frames, Frame), "ms");

        // Counts this thread only. It has a pass of its own so that the array in which Stopclock
        // keeps its times is not counted.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
            Frame();
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        table.Add(name + ", allocated", allocated / (double)Frames, "bytes");

        void Frame()
        {
            move();
            host.Advance();
            host.Drawing.BuildFrame();
        }
    }

    private static Action AddSprites(Scene scene)
    {
        SoftSprite picture = new(SoftShape.Solid, 1);
        SceneObject[] movers = new SceneObject[SpriteCount];
        for (int i = 0; i < SpriteCount; i++)
        {
            movers[i] = scene.Create("Sprite");
            // Rows of 80, one unit apart: sprite 0 stands at (-40, -12) and sprite 1999 at (39,
            // 12).
            movers[i].Transform.Position2D = new Vector2(i % 80 - 40, i / 80 - 12);
            movers[i].AddComponent(new SpriteRenderer(picture) { SortingOrder = i % 7 });
        }

        return () =>
        {
            foreach (SceneObject mover in movers)
                mover.Transform.Rotate(1);
        };
    }

    private static Action AddSmoke(Scene scene)
    {
        const int Systems = 50;
        // Each of the 50 systems makes 5000 / 2 / 50 = 50 particles a second that live for 2 s, so
        // it levels off at about 100, and all of them together at about 5000.
        const float Lifetime = 2;
        for (int i = 0; i < Systems; i++)
        {
            SceneObject smoke = scene.Create("Smoke");
            smoke.Transform.Position2D = new Vector2(i - Systems / 2, 0);
            smoke.AddComponent(new ParticleSystem(new ParticleSettings
            {
                PlaysWhenEnabled = true,
                IsLooping = true,
                RatePerS = ParticleCount / Lifetime / Systems,
                LifetimeInS = Lifetime,
                SpeedInMPerS = 1,
                NoiseInMPerS = 0.3f,
                RotationInDegrees = new ValueRange(0, 360),
                ColourOverLifetime = Gradient.FadeOut,
                SizeOverLifetime = new Curve(1, 3),
                Picture = SoftShape.Smoke,
            }));
        }

        // Smoke needs no push: the systems play by themselves as the host advances.
        return static () => { };
    }
}
