using System.Numerics;
using Ironwake.Engine.Network;

namespace Ironwake.Engine.Tests.Network;

public sealed class ReplicationTests : SessionFixture
{
    [Fact]
    public void CallsKeepTheirOrderAndNeverOvertakeTheStateOfTheirObject()
    {
        Meet();
        Host.Do(game =>
        {
            Probe ship = game.Spawn("ship");
            ship.Health = 30;
            ship.Fire.Send(new(DayOfWeek.Friday, new Vector2(1, -2), "süß", [long.MaxValue, long.MinValue], new Rotation(90)));
            ship.Cheer.Send();
            ship.Health = float.NaN;
            ship.Fire.Send(default);
            ship.Stored.Value = -6;
            ship.Object.Despawn();
        });
        AssertHeard(Host, "ship spawn 5", "ship cheer", "ship stored 5 to -6", "ship despawn");

        Run(Moment);
        AssertHeard(Guest,
            "ship spawn 5", "ship fire Friday -2 süß -1 90 at 30", "ship cheer", "ship fire Sunday 0 -   at 0", "ship stored 5 to -6", "ship despawn");
        Assert.Equal(0, Guest.Ask(game => game.FindAll("ship").Length));
    }

    [Fact]
    public void AGuestCommandsAndWritesNothing()
    {
        Meet();
        Host.Do(game => game.Spawn("ship", owner: 1));
        Settle();

        Guest.Do(game =>
        {
            game.Find("umpire").Knock.Send();
            game.Find("ship").Order.Send((2, "build"));
            game.Find("ship").Stored.Value = 1;
            game.Find("ship").Cheer.Send();
            Assert.Equal(2, game.TakeErrors().Length);
        });
        Run(Moment);

        AssertHeard(Host, "umpire knock from 1", "ship order (2, build) from 1");
        Assert.Equal(5, Host.Ask(game => game.Find("ship").Stored.Value));
    }

    [Fact]
    public void APooledObjectHasANewIdInEachLifeAndALateOrderMissesTheNext()
    {
        Meet();
        Guest.Do(game => game.Session.Config.Templates.SetHandler("ship", new PoolOfOne(game.Session.Config.Templates.Create("ship")!)));
        Host.Do(game => game.Spawn("ship", owner: 1));
        Settle();

        Guest.Do(game => game.Find("ship").Order.Send((1, "late")));
        Host.Do(game =>
        {
            NetObject ship = game.Find("ship").Object;
            ship.Despawn(destroy: false);
            ship.Spawn(owner: 1, destroyWithScene: true);
        });
        Run(Moment);

        AssertHeard(Host, "ship despawn", "ship spawn 5");
        AssertHeard(Guest, "ship despawn", "ship spawn 5");
        Assert.Equal(Host.Ask(game => game.Find("ship").Object.Id), Guest.Ask(game => game.Find("ship").Object.Id));
    }

    [Fact]
    public void APoseFollowsEvenlyThroughJitter()
    {
        const float Step = 0.1f;
        (Network.DelayInS, Network.JitterInS) = (0.1f, 0.05f);
        Meet();
        Run(3);
        long bytesBefore = Network.BytesSentTo("guest");

        List<float> seen = [];
        for (int frame = 0; frame < 3 * FramesInASecond; frame++)
        {
            Host.Do(game => game.Find("umpire").Object.Transform.Translate(new Vector2(Step, 0)));
            Advance();
            seen.Add(Guest.Ask(game => game.Find("umpire").Transform.Position.X));
        }

        Assert.All(seen.Zip(seen.Skip(1)).Skip(FramesInASecond / 2), pair => Assert.InRange(pair.Second - pair.First, Step * 0.8f, Step * 1.2f));
        Assert.InRange(seen.Count * Step - seen[^1], 1, 2);
        Assert.InRange(Network.BytesSentTo("guest") - bytesBefore, 1, 11 * seen.Count / NetSession.FramesInATick);
    }

    [Fact]
    public void TheStepsOfManyObjectsAddUpAlsoPastOneThatTheGuestHasLost()
    {
        const int NumOfShips = 300;
        Meet();
        Host.Do(game =>
        {
            for (int i = 0; i < NumOfShips; i++)
                game.Spawn("ship");
        });
        Run(Moment);
        Guest.Do(game => game.FindAll("ship")[0].Object.SceneObject.DestroyNow());

        for (int frame = 0; frame < FramesInASecond; frame++)
        {
            Host.Do(game =>
            {
                foreach ((int i, Probe ship) in game.FindAll("ship").Index())
                {
                    ship.Object.Transform.Translate(new Vector2(i, -1) / 8);
                    ship.Object.Transform.Rotation = new Rotation(frame * i % 360, IsMirrored: frame % 7 == 3);
                }
            });
            Advance();
        }

        Run(1);
        Assert.Equal(Host.Ask(game => Poses(game))[1..], Guest.Ask(game => Poses(game)));

        static string[] Poses(SessionDevice game) =>
            [.. game.FindAll("ship").Select(ship => NetPose.Of(ship.Object.Transform.Position2D, ship.Object.Transform.Rotation).ToString())];
    }

    private sealed class PoolOfOne(NetObject only) : INetObjectHandler
    {
        public NetObject Create(ulong owner, Vector3 position, Rotation rotation) => only;

        public void Release(NetObject despawned) => Assert.Same(only, despawned);
    }
}
