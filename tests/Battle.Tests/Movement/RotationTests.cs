using Ironwake.Buildables.Buildings;
using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.Movement;

namespace Ironwake.Tests.Movement;

public sealed class RotationTests : HostFixture
{
    // 90 degrees a second; from 350 to 10 and from 0.2 to 359.8 the way leads through 0.
    [Theory]
    [InlineData(0, 80, 30, 45)]
    [InlineData(350, 10, 6, 359)]
    [InlineData(350, 10, 60, 10)]
    [InlineData(0.2f, 359.8f, 60, 0.2f)]
    [InlineData(20, 200, 60, 290)]
    public void TurnsTheShorterWayAndStopsThere(float from, float to, int frames, float expected)
    {
        SceneObject lid = Host.Scenes.Active.Create("Lid");
        lid.Transform.Rotate(from);
        RotatingController controller = lid.AddComponent<RotatingController>();
        int timesReached = 0;
        controller.ReachedDesiredAngle += (_, _) => timesReached++;
        controller.Initialise(90, to);
        Advance(10);
        Assert.Equal(from, lid.Transform.EulerAngles.Z, 0.001f);

        controller.StartRotating();
        Advance(frames);

        Assert.Equal(0, Rotation.ShortestTurn(expected, lid.Transform.EulerAngles.Z), 2f);
        Assert.Equal(MathF.Abs(Rotation.ShortestTurn(expected, to)) < 1 ? 1 : 0, timesReached);
    }

    [Fact]
    public void ASpinnerTurnsUntilItIsStopped()
    {
        NukeSpinner spinner = Host.Scenes.Active.Create("Nuke").AddComponent(new NukeSpinner { RotateSpeedInDegreesPerS = 45 });
        spinner.StartRotating();
        Advance(60);
        Assert.Equal(45, spinner.Transform.EulerAngles.Z, 2f);

        spinner.StopRotating();
        Advance(60);
        Assert.Equal(45, spinner.Transform.EulerAngles.Z, 2f);
    }
}
