using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Tests;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Tests.Utils.PlatformAbstractions;

public sealed class WrapperTests : HostFixture
{
    private readonly SceneObject _sceneObject;

    public WrapperTests() => _sceneObject = Host.Scenes.Active.Create("Thing");

    [Fact]
    public void ACameraTellsOfEverySettingUntilItIsGone()
    {
        CameraIW camera = new(_sceneObject.AddComponent<Camera>());
        List<string> events = [];
        camera.OrthographicSizeChanged += (_, _) => events.Add("size");
        camera.PositionChanged += (_, _) => events.Add("position");

        camera.OrthographicSize = 5;
        camera.OrthographicSize = 5;
        camera.Position = new Vector3(1, 2, -10);
        Assert.Equal(["size", "size", "position"], events);
        Assert.Equal(17.78, camera.GetSize().X, 0.01);
        Assert.Equal(new Vector3(1, 2, 0), camera.ScreenToWorldPoint(new Vector3(960, 540, 0)));

        _sceneObject.Destroy();
        camera.Position = Vector3.One;
        Assert.Equal(3, events.Count);
        Assert.Equal((Vector3.Zero, 0f, Vector2.Zero), (camera.Position, camera.OrthographicSize, camera.GetSize()));
    }

    [Fact]
    public void ATransformThatIsGoneIsNeutral()
    {
        _sceneObject.Transform.LocalRotation = new Rotation(30, IsMirrored: true);
        TransformIW transform = new(_sceneObject.Transform);
        Assert.True(transform.IsMirroredAcrossYAxis);

        _sceneObject.Destroy();
        transform.Rotate(10);
        Assert.False(transform.IsMirroredAcrossYAxis);
        Assert.Equal((Vector2.UnitX, Vector2.UnitY), (transform.Right, transform.Up));
    }

    [Fact]
    public void VisibilityIsTheObjectsOwnSwitch()
    {
        SceneObject child = _sceneObject.AddChild("Child");
        StageObjectIW stageObject = new(child);
        _sceneObject.IsActive = false;
        Assert.True(stageObject.IsVisible);

        stageObject.IsVisible = false;
        Assert.False(child.IsActive);

        child.Destroy();
        stageObject.IsVisible = true;
        Assert.False(stageObject.IsVisible);
    }
}
