using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Tests.Tutorial;

public sealed class HighlightTests
{
    private readonly ICamera _camera = Substitute.For<ICamera>();

    [Theory]
    [InlineData(1, 1, 84, 84, 132, 82)]
    [InlineData(1.5f, 1, 59, 71.5f, 182, 107)]
    [InlineData(1.5f, 2, 34, 59, 332, 182)]
    public void AnElementIsHighlightedAroundItsMiddle(
        float multiplier, float scale, float left, float bottom, float width, float height)
    {
        SceneObject element = new("Element");
        RectTransform rectangle = element.AddComponent<RectTransform>();
        rectangle.Pivot = Vector2.Zero;
        rectangle.Size = new Vector2(100, 50);
        element.Transform.LocalPosition = new Vector3(100, 100, 0);
        element.Transform.LocalScale = new Vector3(scale, scale, 1);
        Highlightable highlightable = element.AddComponent(new Highlightable { SizeMultiplier = multiplier });

        HighlightArgs args = highlightable.CreateHighlightArgs(new HighlightArgsFactory(_camera));

        Assert.Equal(new HighlightArgs(new Vector2(100 + 50 * scale, 100 + 25 * scale), new(left, bottom), new(width, height)), args);
    }

    [Fact]
    public void AThingInTheWorldIsHighlightedInItsSizeOnTheScreen()
    {
        _camera.PixelWidth.Returns(1920);
        _camera.PixelHeight.Returns(1080);
        _camera.GetSize().Returns(new Vector2(40, 22.5f));
        _camera.WorldToScreenPoint(default).ReturnsForAnyArgs(call => call.Arg<Vector3>() * 48);

        HighlightArgs args = new HighlightArgsFactory(_camera).CreateForInStageObject(new Vector2(10, 10), new Vector2(2, 1));

        Assert.Equal(new HighlightArgs(new(480, 480), new(432 - 16, 456 - 16), new(128, 80)), args);
    }
}
