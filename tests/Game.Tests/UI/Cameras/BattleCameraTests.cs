using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Tests;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.DataStructures;
using NSubstitute;

namespace Ironwake.Tests.UI.Cameras;

/// <summary>The whole camera of a battle, moved by pointer, wheel and orders.</summary>
public sealed class BattleCameraTests : HostFixture
{
    private const int FramesToArrive = 120;

    private readonly ICruiser _player = TestCruisers.Create(isPlayer: true);
    private readonly ICruiser _enemy = TestCruisers.Create(isPlayer: false);
    private readonly NavigationPermitters _permitters = new();
    private readonly Camera _camera = new();
    private readonly CameraComponents _components;

    public BattleCameraTests()
    {
        Host.Screen.Resize(new Vector2(1920, 1080));
        Scene scene = Host.Scenes.Active;
        scene.Create("Camera").AddComponent(_camera);
        SceneObject view = scene.Create("BattleView");
        view.AddComponent<PointerBackground>();
        TogglableDragTracker dragTracker = view.AddComponent<TogglableDragTracker>();
        SwitchableUpdater updater = view.AddComponent<SwitchableUpdater>();
        view.AddComponent<TogglableUpdater>();
        CameraInitialiser initialiser = view.AddComponent(new CameraInitialiser { MainCamera = _camera, DragTracker = dragTracker });
        _components = initialiser.Initialise(
            new SettingsManager(new SettingsModel(), static () => { }), _player, _enemy, _permitters, updater);
        Host.MovePointer(Middle);
        Advance(FramesToArrive);
    }

    private Vector2 Middle => Host.Screen.Size / 2;

    private float X => _camera.Transform.Position2D.X;

    [Fact]
    public void ABattleOpensOnThePlayersCruiserWithTheWaterInItsPlace()
    {
        Assert.InRange(X, -TestCruisers.Place, -TestCruisers.Place + 2);
        Assert.Equal(0.35f, _camera.WorldToViewport(new Vector2(0, -1.5f)).Y, 0.001f);
    }

    [Fact]
    public void TheWheelZoomsToWhatIsUnderThePointer()
    {
        _components.CameraFocuser.FocusOnOverview();
        Advance(FramesToArrive);
        Vector2 pointer = new(1400, 500);
        Host.MovePointer(pointer);
        float size = _camera.OrthographicSize;
        float under = _camera.ScreenToWorld(pointer).X;

        for (int i = 0; i < 3; i++)
        {
            Host.Input.ReportWheel(new Vector2(0, 1));
            Advance(20);
        }

        Assert.InRange(_camera.OrthographicSize, 5, size - 3);
        Assert.Equal(under, _camera.ScreenToWorld(pointer).X, 1f);
    }

    [Fact]
    public void TheSameTurnOfTheWheelWorksAgainAfterTheCameraWasSentBack()
    {
        float size = _camera.OrthographicSize;
        for (int i = 0; i < 2; i++)
        {
            Host.Input.ReportWheel(new Vector2(0, -1));
            Advance(FramesToArrive);
            Assert.InRange(_camera.OrthographicSize, size + 0.5f, 100);

            _components.CameraFocuser.FocusOnLeftCruiser();
            Advance(FramesToArrive);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADragMovesTheSeaWithThePointerWhileItIsPermitted(bool isPermitted)
    {
        _permitters.SwipeFilter.IsMatch = isPermitted;
        float before = X;

        Host.PressAt(Middle);
        for (int i = 1; i <= 20; i++)
            Host.MovePointer(Middle - new Vector2(20 * i, 0));
        Host.ReleaseAt(Middle - new Vector2(400, 0));
        Advance(FramesToArrive);

        Assert.Equal(isPermitted, X > before + 2);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void ADragGoesAsFarOnASlowScreenAsOnAFastOne(int framesInAPicture) => Assert.Equal(Drag(1), Drag(framesInAPicture), 0.01f);

    [Fact]
    public void ADragThatIsLetGoOutsideTheWindowDoesNotThrowTheView()
    {
        float before = X;

        Host.PressAt(Middle);
        Host.MovePointer(Middle + new Vector2(20, 0));
        Host.Input.ReportPointer(InputState.OffScreen);
        Host.Input.ReportButton(PointerButton.Primary, isDown: false);
        Advance(FramesToArrive);

        Assert.True(X < before);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(5, false)]
    [InlineData(-1, false)] // off the window
    public void TheEdgeOfTheScreenScrollsToTheEndOfTheSea(float pointerX, bool scrolls)
    {
        float before = X;

        Host.MovePointer(new Vector2(pointerX, 500));
        Advance(FramesToArrive);

        Assert.Equal(scrolls, X < before - 1);
        Assert.InRange(_camera.ViewBounds.X, _components.Settings.CameraVisibleXRange.Min - 0.1f, 0);
    }

    [Fact]
    public void AWindowOfAnotherSizeKeepsTheViewThatWasScrolledTo()
    {
        Host.MovePointer(new Vector2(1, 500));
        Advance(FramesToArrive);
        float scrolled = X;

        _components.UpdateCamera();
        Advance(FramesToArrive);

        Assert.Equal(scrolled, X, 0.1f);
    }

    [Fact]
    public void TheWayToTheOtherCruiserLeadsOverTheOverviewAlsoInAPause()
    {
        Host.Clock.TimeScale.Set(TimeScale.Game, 0);
        float largest = 0;

        _components.CameraFocuser.FocusOnRightCruiser();
        for (int i = 0; i < 2 * FramesToArrive; i++)
        {
            Advance(1);
            largest = MathF.Max(largest, _camera.OrthographicSize);
        }

        Assert.InRange(largest, _components.Settings.ValidOrthographicSizes.Max - 2.1f, 100);
        Assert.InRange(X, TestCruisers.Place - 2, TestCruisers.Place);
    }

    [Fact]
    public void AWayThatThePlayerHasBrokenOffIsNotResumedAtTheNextOverview()
    {
        _components.CameraFocuser.FocusOnRightCruiser();
        Advance(2);
        Host.Input.ReportWheel(new Vector2(0, 3));
        Advance(FramesToArrive);

        for (int i = 0; i < 20; i++)
        {
            Host.Input.ReportWheel(new Vector2(0, -5));
            Advance(20);
        }

        Advance(FramesToArrive);
        Assert.InRange(_camera.OrthographicSize, _components.Settings.ValidOrthographicSizes.Max - 2, 100);
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 30)]
    public void NothingTakesTheCameraFromASinkingCruiser(bool isNuked, float expectedSize)
    {
        _enemy.LastDamagedSource.Returns(isNuked ? Substitute.For<INukeLauncher>() : null);

        _components.CruiserDeathCameraFocuser.FocusOnLosingCruiser(_enemy);
        Host.Input.ReportWheel(new Vector2(0, -3));
        Advance(3 * FramesToArrive);
        _components.CameraFocuser.FocusOnLeftCruiser();
        Advance(FramesToArrive);

        Assert.Equal((TestCruisers.Place, expectedSize), (X, _camera.OrthographicSize));
    }

    [Fact]
    public void ANarrowerWindowStillShowsBothCruisers()
    {
        Host.Screen.Resize(new Vector2(900, 1080));
        _components.UpdateCamera();

        _components.CameraFocuser.FocusOnOverview();
        Advance(2 * FramesToArrive);

        Assert.InRange(_camera.ViewBounds.Width, 2 * TestCruisers.Place + TestCruisers.Length, 120);
    }

    [Fact]
    public void TheViewOfACruiserAndTheLimitsOfTheZoomFollowTheWindow()
    {
        IRange<float> keptByTheWind = _components.Settings.ValidOrthographicSizes;
        float widest = keptByTheWind.Max;

        Host.Screen.Resize(new Vector2(900, 1080));
        Host.MovePointer(Middle);
        _components.UpdateCamera();
        Advance(FramesToArrive);

        Assert.InRange(_camera.ViewBounds.Width, TestCruisers.Length, 1.5f * TestCruisers.Length);
        Assert.True(keptByTheWind.Max > 2 * widest);
    }

    [Fact]
    public void AScriptsWiderViewOutlastsAResize()
    {
        _components.ApplyMaxOrthographicSizeOverride(40);

        Host.Screen.Resize(new Vector2(1280, 720));
        _components.UpdateCamera();

        Assert.Equal(40, _components.Settings.ValidOrthographicSizes.Max);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADragOrTheWheelLetsGoOfTheCameraWhenItIsForbidden(bool isDrag)
    {
        if (isDrag)
        {
            Host.PressAt(Middle);
            Host.MovePointer(Middle - new Vector2(50, 0));
        }
        else
        {
            Host.Input.ReportWheel(new Vector2(0, 1));
            Advance(1);
        }

        _permitters.NavigationFilter.IsMatch = false;
        _components.CameraFocuser.FocusOnRightCruiser();
        Host.ReleaseAt(Middle);
        Advance(3 * FramesToArrive);

        Assert.InRange(X, TestCruisers.Place - 2, TestCruisers.Place);
    }

    /// <returns>Where the camera comes to rest.</returns>
    private float Drag(int framesInAPicture)
    {
        const int Frames = 20;
        _components.CameraFocuser.FocusOnLeftCruiser();
        Advance(2 * FramesToArrive);
        Host.PressAt(Middle);
        for (int frame = framesInAPicture; frame <= Frames; frame += framesInAPicture)
        {
            Host.Input.ReportPointer(Middle - new Vector2(20 * frame, 0));
            Host.Input.ReportButton(PointerButton.Primary, isDown: frame < Frames);
            Host.Input.SpreadDragOver(framesInAPicture);
            Advance(framesInAPicture);
        }

        Advance(FramesToArrive);
        return X;
    }
}
