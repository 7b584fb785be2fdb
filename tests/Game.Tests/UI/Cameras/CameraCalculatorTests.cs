using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Tests.UI.Cameras;

public sealed class CameraCalculatorTests
{
    private const float Aspect = 16f / 9;

    private readonly CameraCalculator _calculator;

    public CameraCalculatorTests()
    {
        ICamera camera = Substitute.For<ICamera>();
        camera.Aspect.Returns(Aspect);
        _calculator = new CameraCalculator(
            camera, new CameraCalculatorSettings(new SettingsManager(new SettingsModel(), static () => { }), Aspect));
    }

    [Theory]
    [InlineData(20, true, 5, 0, 24 / Aspect / 2)] // by its width
    [InlineData(20, false, 5, 0, 30 / Aspect / 2)] // others count as wider
    [InlineData(20, true, 16, 0, 18 / 1.3f)] // by its mast
    [InlineData(20, true, 16, 20, 20)] // as the hull says
    [InlineData(20, true, 16, 40, 28.496f)] // but never more than the sea
    public void ACruiserIsShownWhole(float width, bool isCruiser, float top, float sizeOfHull, float expectedSize)
    {
        ICruiser cruiser = Substitute.For<ICruiser>();
        cruiser.Size.Returns(new Vector2(width, 6));
        cruiser.IsCruiser.Returns(isCruiser);
        cruiser.GetCameraFocusBounds().Returns(new Rect(-width / 2, -2, width, top + 2));
        cruiser.FocusOrthographicSizeOverride.Returns(sizeOfHull);

        Assert.Equal(expectedSize, _calculator.FindCameraOrthographicSize(cruiser), 0.01f);
    }

    [Fact]
    public void AWiderViewScrollsFaster() =>
        Assert.Equal(6, _calculator.FindScrollSpeed(10, deltaTime: 0.1f) / _calculator.FindScrollSpeed(0, deltaTime: 0.1f), 0.01f);

    [Theory]
    [InlineData(3, 45.32f)]
    [InlineData(28.496f, 0)]
    [InlineData(50, 0)]
    public void TheViewNeverLeavesTheSea(float size, float expectedRoom)
    {
        IRange<float> valid = _calculator.FindValidCameraXPositions(size);

        Assert.Equal(-expectedRoom, valid.Min, 0.02f);
        Assert.Equal(expectedRoom, valid.Max, 0.02f);
    }
}
