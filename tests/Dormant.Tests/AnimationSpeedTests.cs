using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Tests;
using Ironwake.Utils;

namespace Ironwake.Tests.Utils;

public sealed class AnimationSpeedTests : HostFixture
{
    [Theory]
    [InlineData(0, 0.01f)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(25, 10)]
    public void TheAnimatorOfTheSameObjectGetsTheSpeedThatWasSetBefore(float speed, float expected)
    {
        SceneObject radar = new("Radar");
        radar.AddComponent<AnimationSpeedController>().SetSpeed(speed);
        Animator animator = radar.AddComponent<Animator>();
        Host.Scenes.Active.Add(radar);

        Assert.Equal(expected, animator.Speed);
    }
}
