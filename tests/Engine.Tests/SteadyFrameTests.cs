using System.Numerics;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Tests;

public sealed class SteadyFrameTests : HostFixture
{
    [Fact]
    public void FramesWithManyMovingThingsAllocateNothing()
    {
        Shape[] found = new Shape[64];
        for (int i = 0; i < 500; i++)
        {
            SceneObject boat = Host.Scenes.Active.Create("Boat");
            boat.AddComponent<Ticker>();
            boat.AddComponent(new CircleShape(2));
            Body body = boat.AddComponent(new Body { IsKinematic = true, AngularVelocity = 10 });
            body.Position = new Vector2(i, 0);
            body.Velocity = new Vector2(3, 0);
        }

        _ = Host.Delay(TimeSpan.FromHours(1));

        // The first round fills buffers and runs what happens once.
        RunRound(found);
        Assert.Equal(0, Garbage.Of(() => RunRound(found)));
    }

    private void RunRound(Shape[] found)
    {
        for (int i = 0; i < 100; i++)
        {
            Host.Advance();
            Host.Physics.OverlapCircle(new Vector2(i, 0), 5, found, LayerMask.All);
        }
    }

    private sealed class Ticker : SceneComponent
    {
        protected internal override void OnFrame() { }

        protected internal override void OnStep() { }
    }
}
