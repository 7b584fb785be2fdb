using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Engine.Tests.Drawing;

public sealed class ParticleTests : HostFixture
{
    private static readonly ParticleSettings Burst = new()
    {
        DurationInS = 0.1f,
        Bursts = [new ParticleBurst(0, 20)],
        LifetimeInS = new ValueRange(0.2f, 0.4f),
        SpeedInMPerS = 2,
    };

    [Fact]
    public void AnExplosionReportsOncePerRunAfterItsLastParticleAndThatOfItsFollowers()
    {
        (ParticleSystem blast, ParticleSystem smoke) = MakeExplosion();
        int reports = 0;
        int followerReports = 0;
        blast.Stopped += (_, _) =>
        {
            reports++;
            Assert.False(smoke.IsAlive);
            blast.SceneObject.IsActive = false;
        };
        smoke.Stopped += (_, _) => followerReports++;

        for (int run = 1; run <= 2; run++)
        {
            blast.SceneObject.IsActive = true;
            blast.Play();
            Advance(30);
            Assert.Equal(20, smoke.ParticleCount);
            Assert.Equal(run - 1, reports);
            Advance(60);
            Assert.Equal(run, reports);
        }

        Assert.Equal(0, followerReports);
    }

    [Fact]
    public void ALongerLifeAndAnEndlessFollowerEachPutTheReportOff()
    {
        (ParticleSystem blast, ParticleSystem smoke) = MakeExplosion();
        bool isOver = false;
        blast.Stopped += (_, _) => isOver = true;

        PutOff(() => blast.Settings = Burst with { LifetimeInS = 4 }, () => blast.Settings = Burst, framesLeft: 66);
        PutOff(() => smoke.Settings = smoke.Settings with { IsLooping = true }, smoke.Stop, framesLeft: 60);

        void PutOff(Action before, Action after, int framesLeft)
        {
            isOver = false;
            blast.Play();
            before();
            Advance(180);
            after();
            Advance(framesLeft - 2);
            Assert.False(isOver);
            Advance(4);
            Assert.True(isOver);
        }
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void ASystemThatChangesItsRoleInARunReportsOnlyIfItLeadsInTheEnd(bool becomesFollower, int expectedReports)
    {
        ParticleSystem sparks = Make(Burst);
        int reports = 0;
        sparks.Stopped += (_, _) => reports++;
        sparks.IsFollower = !becomesFollower;
        sparks.Play();

        sparks.IsFollower = becomesFollower;
        Advance(60);

        Assert.Equal(expectedReports, reports);
    }

    [Fact]
    public void SmokeThatNoLongerLoopsStopsEmitting()
    {
        ParticleSystem smoke = Make(new ParticleSettings { IsLooping = true, DurationInS = 1, RatePerS = 100, LifetimeInS = 5 });
        smoke.Play();
        Advance(70);
        int emitted = smoke.ParticleCount;

        smoke.Settings = smoke.Settings with { IsLooping = false };
        Advance(30);

        Assert.Equal(emitted, smoke.ParticleCount);
    }

    [Fact]
    public void SparksThatHaveRestedAreDrawnAgain()
    {
        Host.Scenes.Active.Create("Camera").AddComponent(new Camera());
        ParticleSystem sparks = Make(Burst);
        for (int run = 0; run < 2; run++)
        {
            sparks.Play();
            Advance(2);
            Assert.Equal(20 * 4, Host.Drawing.BuildFrame().Vertices.Length);
            Advance(60);
            Assert.Equal(0, Host.Drawing.BuildFrame().Vertices.Length);
        }
    }

    [Fact]
    public void StoppedSmokeLivesOutItsTime()
    {
        ParticleSystem smoke = Make(Burst with { IsLooping = true, Bursts = [], RatePerS = 100, LifetimeInS = 0.5f });
        smoke.Play();
        Advance(60);
        Assert.InRange(smoke.ParticleCount, 48, 51);

        smoke.Stop();
        Advance(15);
        Assert.InRange(smoke.ParticleCount, 20, 30);
        Advance(20);
        Assert.False(smoke.IsAlive);
    }

    [Fact]
    public void AFastMissileLeavesSmokeWithoutGapsAndNoneOnTheJumpToItsNextLaunch()
    {
        ParticleSystem smoke = Make(new ParticleSettings { IsLooping = true, RatePerM = 10, LifetimeInS = 5 });
        smoke.Play();
        for (int i = 1; i <= 10; i++)
        {
            smoke.Transform.Position2D = new Vector2(i, 0);
            Host.Advance();
        }

        Assert.Equal(100, smoke.ParticleCount, 1d);
        Assert.InRange(smoke.Bounds.Width, 9.9f, 12);

        smoke.SceneObject.IsActive = false;
        smoke.Transform.Position2D = new Vector2(-50, 0);
        smoke.SceneObject.IsActive = true;
        smoke.Play();
        Host.Advance();
        Assert.Equal(0, smoke.ParticleCount);
    }

    [Fact]
    public void SystemsWithOneSeedLookTheSame()
    {
        ParticleSystem left = Make(Burst);
        ParticleSystem right = Make(Burst);
        left.RandomSeed = right.RandomSeed = 77;
        left.Play();
        right.Play();
        Advance(10);
        Assert.Equal(left.Bounds, right.Bounds);

        left.SceneObject.IsActive = false;
        left.SceneObject.IsActive = true;
        left.RandomSeed = 0;
        left.Play();
        Advance(10);
        Assert.NotEqual(left.Bounds, right.Bounds);
    }

    [Fact]
    public void SparksAreEmittedOneByOneWithinTheMaximumAndFall()
    {
        ParticleSystem sparks = Make(new ParticleSettings { MaxParticles = 3, GravityScale = 1 });
        for (int i = 0; i < 5; i++)
            sparks.Emit(new ParticleStart(new Vector2(0, 10), Vector2.Zero, 2, 0.1f, Colour.White));
        Assert.Equal(3, sparks.ParticleCount);

        Advance(60);
        Assert.Equal(10 - 9.81f / 2, sparks.Bounds.Centre.Y, 0.1f);
        Advance(61);
        Assert.Equal(0, sparks.ParticleCount);
    }

    [Fact]
    public void AContentRowHoldsAWholeEffect()
    {
        JsonSerializerOptions options = new()
        {
            PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
            Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
        };

        ParticleSettings settings = JsonSerializer.Deserialize<ParticleSettings>(
            """
            {
              "bursts": [{ "atInS": 0.1, "count": 6 }], "shape": "cone", "lifetimeInS": [1, 2], "sizeInM": 0.5,
              "colour": "#ff0000", "colourOverLifetime": [[0, "#ffffff"], [1, "#ffffff00"]], "sizeOverLifetime": [[0, 1], [1, 3]]
            }
            """,
            options)!;

        Assert.Equal(new ParticleBurst(0.1f, 6), Assert.Single(settings.Bursts));
        Assert.Equal(EmissionShape.Cone, settings.Shape);
        Assert.Equal(new ValueRange(1, 2), settings.LifetimeInS);
        Assert.Equal(new ValueRange(0.5f, 0.5f), settings.SizeInM);
        Assert.Equal(new Colour(1, 0, 0), settings.Colour);
        Assert.Equal(0.5f, settings.ColourOverLifetime!.Evaluate(0.5f).A);
        Assert.Equal(2, settings.SizeOverLifetime!.Evaluate(0.5f));
    }

    [Theory]
    [InlineData("""{ "LifetimeInS": [2, 1] }""")]
    [InlineData("""{ "Colour": "red" }""")]
    [InlineData("""{ "Colour": "#ffffffffff" }""")]
    [InlineData("""{ "SizeOverLifetime": [[1, 1], [0, 1]] }""")]
    [InlineData("""{ "ColourOverLifetime": [] }""")]
    public void ARowThatCannotWorkIsRefused(string row) =>
        Assert.Throws<JsonException>(() => JsonSerializer.Deserialize<ParticleSettings>(row));

    [Fact]
    public void ParticlesKeepTheirOrderAndTheirOwnValuesWhileOthersDieAroundThem()
    {
        const float Tick = 0.25f;
        Random random = new(1);
        ParticleStore store = new();
        List<(ParticleStart Start, float Age)> living = [];
        for (int frame = 0, serial = 0; frame < 200; frame++)
        {
            for (int i = frame % 50 < 30 ? random.Next(7) : 0; i > 0; i--)
            {
                float lifetime = random.Next(1, 12) * Tick - 0.1f;
                ParticleStart start = new(new Vector2(serial, 5), new Vector2(0, 4), lifetime, serial++, Colour.White);
                store.Add(start, age: 0, phase: 0);
                living.Add((start, 0));
            }

            store.Advance(Tick, default);
            living = [.. living.Select(one => (one.Start, Age: one.Age + Tick)).Where(one => one.Age < one.Start.LifetimeInS)];

            Vector2[] places = [.. living.Select(one => one.Start.Position + one.Start.Velocity * one.Age)];
            Assert.Equal(places, store[ParticleValue.X].ToArray().Zip(store[ParticleValue.Y].ToArray(), (x, y) => new Vector2(x, y)));
            Assert.Equal(living.Select(one => one.Start.SizeInM), store.Traits.ToArray().Select(traits => traits.Size));
            if (places.Length > 0)
                Assert.Equal(Rect.FromCorners(places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max)), store.Area);
        }
    }

    [Fact]
    public void ASteadyFrameOfSmokeAllocatesNothing()
    {
        ParticleSystem smoke = Make(new ParticleSettings
        {
            IsLooping = true, RatePerS = 1000, LifetimeInS = 1, SpeedInMPerS = 1, NoiseInMPerS = 1, ColourOverLifetime = Gradient.FadeOut,
        });
        smoke.Play();
        DrawList list = new();
        Run(150);

        Assert.Equal(0, Garbage.Of(() => Run(60)));

        void Run(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                Host.Advance();
                list.Begin(new Vector2(1920, 1080));
                smoke.Draw(list);
            }
        }
    }

    private ParticleSystem Make(ParticleSettings settings) =>
        Host.Scenes.Active.Create("Effect").AddComponent(new ParticleSystem(settings));

    private (ParticleSystem Blast, ParticleSystem Smoke) MakeExplosion()
    {
        ParticleSystem blast = Make(Burst);
        ParticleSystem smoke = blast.SceneObject.AddChild("Smoke")
            .AddComponent(new ParticleSystem(Burst with { LifetimeInS = 1 }) { IsFollower = true });
        return (blast, smoke);
    }
}
