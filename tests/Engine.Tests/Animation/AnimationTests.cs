using System.Numerics;
using Ironwake.Engine.Animation;

namespace Ironwake.Engine.Tests.Animation;

public sealed class AnimationTests : HostFixture
{
    private static readonly TimeScaleReason Menu = new("menu", 10);

    [Fact]
    public void MarksAreCalledOnceEachWayAndTheLastPoseHolds()
    {
        List<string> marks = [];
        float pose = -1;
        Animator animator = Add(new Animator(new AnimationClip("Sinking", 0.5f, time => pose = time)
            .AddMark(0, () => marks.Add("started"))
            .AddMark(0.5f, () => marks.Add("half"))
            .AddMark(1, () => marks.Add("done"))));

        Advance(60);
        Assert.Equal(["started", "half", "done"], marks);
        Assert.Equal(1, pose);

        marks.Clear();
        animator.Speed = -1;
        Advance(60);
        Assert.Equal(["half", "started"], marks);
        Assert.Equal(0, pose);

        marks.Clear();
        animator.Speed = 1;
        animator.SceneObject.IsActive = false;
        animator.SceneObject.IsActive = true;
        Advance(60);
        Assert.Equal(["started", "half", "done"], marks);
    }

    [Fact]
    public void ALoopCallsItsMarksEveryRound()
    {
        int rounds = 0;
        Add(new Animator(new AnimationClip("Turning", 0.25f, _ => { }) { IsLooping = true }.AddMark(0.5f, () => rounds++)));
        Advance(60);
        Assert.Equal(4, rounds);
    }

    [Fact]
    public void StatesArePlayedByNameAndTriggerAndFollowEachOther()
    {
        float flap = 0;
        Animator animator = Add(new Animator(
            new AnimationClip("Idle", 1, _ => { }),
            new AnimationClip("OpenedFlap", 0.2f, time => flap = time * 90) { Next = "Idle" }));
        animator.AddTrigger("open", "OpenedFlap");
        Assert.True(animator.HasState("OpenedFlap", 0));
        Assert.False(animator.HasState("OpenedFlap", 1));
        Assert.Equal(0.2f, animator.GetClipLength("OpenedFlap"));

        animator.Play("OpenedFlap", normalisedTime: 0.5f);
        animator.Evaluate(0);
        Assert.Equal(45, flap);
        Advance(10);
        Assert.Equal("Idle", animator.State);

        animator.SetTrigger("open");
        Host.Advance();
        Assert.Equal("OpenedFlap", animator.State);

        animator.Play("Missing");
        Assert.Equal("OpenedFlap", animator.State);
    }

    [Fact]
    public void ATweenRunsWhilePausedAndEndsWithItsObject()
    {
        Host.Clock.TimeScale.Set(Menu, 0);
        SceneObject panel = Host.Scenes.Active.Create("Panel");
        panel.Transform.LocalScale = Vector3.Zero;
        int shown = 0;
        Tween.Scale(panel, Vector2.One, 0.2f).InRealTime().Then(() => shown++);
        float distance = 0;
        Tween battle = Tween.Value(panel, 0, 1, 0.2f, value => distance = value);

        Advance(15);
        Assert.Equal(1, shown);
        Assert.Equal(new Vector3(1, 1, 0), panel.Transform.LocalScale);
        Assert.Equal(0, distance);

        panel.Destroy();
        Host.Advance();
        Assert.False(battle.IsRunning);
        Assert.False(Tween.Scale(panel, Vector2.Zero, 1).IsRunning);
    }

    [Theory]
    [InlineData(1, 100)]
    [InlineData(1, 2)]
    [InlineData(0, 1e6f)]
    public void DampingArrivesWithoutPassingTheGoal(float smoothTime, float maxSpeed)
    {
        Vector2 goal = new(10, 0);
        Vector2 velocity = Vector2.Zero;
        Vector2 current = Vector2.Zero;
        for (int i = 0; i < 600; i++)
        {
            Vector2 next = Damping.Approach(current, goal, ref velocity, smoothTime, maxSpeed, 0.02f);
            Assert.InRange(next.X - current.X, 0, Math.Max(maxSpeed, 10 / 0.02f) * 0.02f);
            current = Damping.Approach(next, goal, ref velocity, smoothTime, maxSpeed, 0);
            Assert.Equal(next, current);
        }

        Assert.Equal(10, current.X, 0.01f);
    }

    private Animator Add(Animator animator) => Host.Scenes.Active.Create("Ship").AddComponent(animator);
}
