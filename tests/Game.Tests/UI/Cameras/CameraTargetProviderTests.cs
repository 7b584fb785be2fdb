using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Tests.UI.Cameras;

public sealed class CameraTargetProviderTests
{
    private readonly StaticCameraTargetProvider _default = new(CameraTargetPriorities.Default);
    private readonly HandProvider _swipe = new(CameraTargetPriorities.Swipe);
    private readonly HandProvider _pinch = new(CameraTargetPriorities.PinchZoom);

    [Fact]
    public void ThePinchTakesOverFromTheSwipeAndLeavesTheCameraWhereItEnds()
    {
        CompositeCameraTargetProvider composite = new(_default, [_swipe, _pinch]);
        CameraTarget pinched = At(2);

        _swipe.Move(At(1));
        Assert.Same(_swipe, composite.ActiveTargetProvider);
        _pinch.Move(pinched);
        _swipe.Move(At(3));
        Assert.Same(pinched, composite.Target);

        _pinch.End();
        _swipe.Move(At(4));
        Assert.Same(_default, composite.ActiveTargetProvider);
        Assert.Same(pinched, composite.Target);

        _swipe.End();
        _swipe.Move(At(5));
        Assert.Same(_swipe, composite.ActiveTargetProvider);
    }

    [Fact]
    public void TheInstantAdjusterArrivesInOneStep()
    {
        ICamera camera = Substitute.For<ICamera>();
        InstantCameraAdjuster adjuster = new(new CompositeCameraTargetProvider(_default, [_swipe]), camera);
        CameraTarget target = At(3);
        int arrivals = 0;
        adjuster.CompletedAdjustment += (_, _) => arrivals++;

        adjuster.AdjustCamera();
        _swipe.Move(target);
        adjuster.AdjustCamera();

        Assert.Equal((target.Position, target.OrthographicSize, 1), (camera.Position, camera.OrthographicSize, arrivals));
    }

    [Fact]
    public void APinchReportsHowTheFingersMoveFromItsSecondFrameOn()
    {
        IInput input = Substitute.For<IInput>();
        IUpdater updater = Substitute.For<IUpdater>();
        PinchTracker tracker = new(input, updater);
        List<object> reports = [];
        tracker.PinchStart += (_, _) => reports.Add("start");
        tracker.Pinch += (_, e) => reports.Add(e.DeltaInPixels);
        tracker.PinchEnd += (_, _) => reports.Add("end");

        foreach (float distance in (float[])[100, 130, 90, 0])
        {
            input.TouchCount.Returns(distance > 0 ? 2 : 1);
            input.GetTouchPosition(1).Returns(new Vector2(distance, 0));
            updater.Updated += Raise.Event();
        }

        Assert.Equal(["start", 30f, -40f, "end"], reports);
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, true)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void NavigationComesBackAsItWas(bool isNavigationOn, bool isSwipeOn, bool areHotkeysOn)
    {
        NavigationPermitters permitters = new();
        permitters.NavigationFilter.IsMatch = isNavigationOn;
        permitters.SwipeFilter.IsMatch = isSwipeOn;
        permitters.HotkeyFilter.IsMatch = areHotkeysOn;
        NavigationPermitterManager manager = new(permitters);

        manager.RestoreNavigation(manager.PauseNavigation());

        Assert.Equal(
            (isNavigationOn, isSwipeOn, areHotkeysOn),
            (permitters.NavigationFilter.IsMatch, permitters.SwipeFilter.IsMatch, permitters.HotkeyFilter.IsMatch));
    }

    [Fact]
    public void AHullWithoutABowSlotLeavesTheCameraAlone()
    {
        ICruiser cruiser = TestCruisers.Create(isPlayer: true);
        cruiser.SlotAccessor.Returns(new SlotAccessor(new Dictionary<SlotType, IReadOnlyList<Slot>> { [SlotType.Bow] = [] }));
        ICameraFocuser focuser = Substitute.For<ICameraFocuser>();

        new PlayerCruiserFocusHelper(Substitute.For<ICamera>(), focuser, cruiser, isTutorial: false)
            .FocusOnPlayerBowSlotIfNeeded();

        Assert.Empty(focuser.ReceivedCalls());
    }

    private static CameraTarget At(float x) => new(new Vector3(x, 0, 0), 10);

    private sealed class HandProvider(int priority) : UserInputCameraTargetProvider
    {
        public override int Priority => priority;

        public void Move(CameraTarget target) => Target = target;

        public void End() => UserInputEnd();
    }
}
