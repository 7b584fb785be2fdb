using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Tests.Interface;

public sealed class PointerTests : HostFixture
{
    private static readonly Vector2 OnLeft = new(100, 100);
    private static readonly Vector2 OnRight = new(500, 100);
    private static readonly Vector2 Beside = new(300, 500);

    private readonly List<string> _calls = [];
    private readonly SceneObject _canvas;
    private readonly SceneObject _left;
    private readonly SceneObject _right;

    public PointerTests()
    {
        _canvas = Host.Scenes.Active.Create("Canvas");
        _canvas.AddComponent<Canvas>();
        _left = AddImage(_canvas, "left", OnLeft);
        _right = AddImage(_canvas, "right", OnRight);
        _left.AddComponent(new Listener("left", _calls));
        _right.AddComponent(new Listener("right", _calls));
    }

    [Fact]
    public void AClickComesAfterItsUpAndNotWhenThePointerMoved()
    {
        Host.ClickAt(OnLeft);
        Assert.Equal(["left enter", "left down", "left up", "left click"], _calls);

        _calls.Clear();
        Host.PressAt(OnLeft);
        Host.ReleaseAt(OnLeft + new Vector2(10, 0));
        Assert.Equal("left click", _calls[^1]);

        _calls.Clear();
        Host.PressAt(OnLeft);
        Host.MovePointer(OnLeft + new Vector2(11, 0));
        Host.ReleaseAt(OnLeft);
        Assert.DoesNotContain("left click", _calls);
    }

    [Fact]
    public void AQuickClickWithinOneFrameIsSeen()
    {
        Host.Input.ReportPointer(OnLeft);
        Host.Input.ReportButton(PointerButton.Primary, isDown: true);
        Host.Input.ReportButton(PointerButton.Primary, isDown: false);
        Host.Advance();

        Assert.Equal(["left enter", "left down", "left up", "left click"], _calls);
    }

    [Fact]
    public void TheRestOfADoubleClickMissesTheNewScreenHoweverLongThatTook()
    {
        Host.ClickAt(OnLeft);
        AddImage(_canvas, "screen", OnLeft).AddComponent(new Listener("screen", _calls));
        Host.Clock.SkipRealTime(2);
        Host.ClickAt(OnLeft);
        Assert.DoesNotContain("screen click", _calls);

        Advance(30);
        Host.ClickAt(OnLeft);
        Assert.Contains("screen click", _calls);
    }

    [Fact]
    public void QuickClicksOnOneThingAllCountUnlessItHasBecomeAnother()
    {
        Host.ClickAt(OnLeft);
        Host.ClickAt(OnLeft);
        Assert.Equal(2, _calls.Count(call => call == "left click"));

        Host.Pointer.IgnoreRestOfDoubleClick();
        Host.ClickAt(OnLeft);
        Host.ClickAt(OnRight);
        Host.ClickAt(OnLeft);
        Assert.Equal((3, 1), (_calls.Count(call => call == "left click"), _calls.Count(call => call == "right click")));
    }

    [Fact]
    public void TheRestOfADoubleClickMissesWhatLayBehindAClosedPanel()
    {
        SceneObject panel = AddImage(_canvas, "panel", OnLeft);
        panel.AddComponent<Button>().Clicked += () => panel.IsActive = false;
        Host.ClickAt(OnLeft);
        Host.ClickAt(OnLeft);
        Assert.Empty(_calls);
    }

    [Fact]
    public void TheBackgroundIsDraggedFromWhereAPanelHasJustClosed()
    {
        SceneObject sea = Host.Scenes.Active.Create("Sea");
        sea.AddComponent<PointerBackground>();
        sea.AddComponent(new Listener("sea", _calls));
        SceneObject panel = AddImage(_canvas, "panel", Beside);
        panel.AddComponent<Button>().Clicked += () => panel.IsActive = false;

        Host.ClickAt(Beside);
        Host.DragPointer(Beside, Beside + new Vector2(0, 100));
        Assert.Contains("sea begin", _calls);
    }

    [Fact]
    public void WhatHappensBetweenTwoFramesArrivesInOrderAndAtItsPlace()
    {
        ReportPress(OnLeft, OnLeft);
        ReportPress(OnLeft, OnLeft);
        ReportPress(OnRight, OnRight);
        ReportPress(OnLeft, OnRight);
        Host.Input.ReportPointer(Beside);
        Advance(6);

        Assert.Equal(
            [
                "left down", "left up", "left click", "left down", "left up", "left click",
                "right down", "right up", "right click",
                "left down", "left begin", "left drag <400, 0>", "left up", "right drop", "left end",
            ],
            _calls.Where(call => !call.EndsWith("enter") && !call.EndsWith("exit")));
        Assert.Equal(Beside, Host.Input.PointerPosition);

        void ReportPress(Vector2 from, Vector2 to)
        {
            Host.Input.ReportPointer(from);
            Host.Input.ReportButton(PointerButton.Primary, isDown: true);
            Host.Input.ReportPointer(to);
            Host.Input.ReportButton(PointerButton.Primary, isDown: false);
        }
    }

    [Fact]
    public void ADragReachesWhatLiesBelowAndDropsBeforeItEnds()
    {
        Host.MovePointer(OnLeft);
        _calls.Clear();
        Host.PressAt(OnLeft);
        Host.Input.ReportPointer(Beside);
        Host.Input.ReportPointer(OnRight);
        Host.Advance();
        Host.Advance();
        Host.ReleaseAt(OnRight);

        Assert.Equal(
            [
                "left down", "left exit", "right enter", "left begin", "left drag <400, 0>",
                "left up", "right drop", "left end",
            ],
            _calls);
    }

    [Fact]
    public void TheNearestAncestorThatListensGetsTheEvent()
    {
        SceneObject icon = AddImage(_left, "icon", Vector2.Zero);
        AddImage(icon, "deeper", Vector2.Zero);
        Host.ClickAt(OnLeft);
        Assert.Contains("left click", _calls);
    }

    [Fact]
    public void WhatIsOffOrLetsThePointerThroughGetsNothing()
    {
        SceneObject cover = AddImage(_canvas, "cover", OnLeft);
        Host.ClickAt(OnLeft);
        Assert.Empty(_calls);

        Advance(30);
        CanvasGroup group = cover.AddComponent(new CanvasGroup { CatchesPointer = false });
        Host.ClickAt(OnLeft);
        Assert.Contains("left click", _calls);

        _calls.Clear();
        group.CatchesPointer = true;
        cover.GetComponent<Image>()!.TakesHits = false;
        _left.GetComponent<Listener>()!.IsEnabled = false;
        _right.IsActive = false;
        Host.ClickAt(OnLeft);
        Host.ClickAt(OnRight);
        Assert.Empty(_calls);
    }

    [Fact]
    public void TheCanvasWithTheGreaterOrderLiesOnTop()
    {
        SceneObject menu = Host.Scenes.Active.Create("Menu");
        Canvas canvas = menu.AddComponent(new Canvas { SortingOrder = -1 });
        AddImage(menu, "menu", OnLeft).AddComponent(new Listener("menu", _calls));

        Host.MovePointer(OnLeft);
        canvas.SortingOrder = 100;
        Host.Advance();
        canvas.IsEnabled = false;
        Host.Advance();

        Assert.Equal(["left enter", "left exit", "menu enter", "menu exit", "left enter"], _calls);
    }

    [Fact]
    public void TheBackgroundGetsWhatNothingElseCatches()
    {
        SceneObject sea = Host.Scenes.Active.Create("Sea");
        sea.AddComponent<PointerBackground>();
        sea.AddComponent(new Listener("sea", _calls));

        Host.ClickAt(Beside);
        Assert.Equal(["sea enter", "sea down", "sea up", "sea click"], _calls);
    }

    [Fact]
    public void WorldObjectsAreHitByTheirShapesBehindTheInterface()
    {
        Host.Scenes.Active.Create("Camera").AddComponent<Camera>();
        Vector2 onShip = new(960, 540);
        AddShape("ship").AddComponent(new Listener("ship", _calls));
        AddShape("shell");
        SceneObject far = AddShape("far");
        far.AddComponent(new Listener("far", _calls));
        far.Transform.LocalPosition = new Vector3(0, 0, 5);

        Host.ClickAt(onShip);
        Assert.Equal(["ship enter", "ship down", "ship up", "ship click"], _calls);

        _calls.Clear();
        AddImage(_canvas, "panel", onShip);
        Host.ClickAt(onShip);
        Assert.Equal(["ship exit"], _calls);
    }

    [Fact]
    public void WhatHasPassedOnDuringAClickIsStillClicked()
    {
        Host.Scenes.Active.Create("Camera").AddComponent<Camera>();
        SceneObject jet = AddShape("jet");
        jet.AddComponent(new Listener("jet", _calls));

        Host.PressAt(new Vector2(960, 540));
        jet.Transform.LocalPosition = new Vector3(5, 0, 0);
        Host.ReleaseAt(new Vector2(962, 540));

        Assert.Contains("jet click", _calls);
    }

    [Fact]
    public void TheRestOfADoubleClickIsMeantForWhatHasPassedOn()
    {
        Host.Scenes.Active.Create("Camera").AddComponent<Camera>();
        SceneObject sea = Host.Scenes.Active.Create("Sea");
        sea.AddComponent<PointerBackground>();
        sea.AddComponent(new Listener("sea", _calls));
        SceneObject jet = AddShape("jet");
        jet.AddComponent(new Listener("jet", _calls));

        Host.ClickAt(new Vector2(960, 540));
        jet.Transform.LocalPosition = new Vector3(5, 0, 0);
        Host.ClickAt(new Vector2(962, 540));
        Assert.Equal(2, _calls.Count(call => call == "jet click"));

        Advance(31);
        Host.ClickAt(new Vector2(962, 540));
        Assert.Equal("sea click", _calls[^1]);
    }

    [Theory]
    [InlineData(30, 5, true)]
    [InlineData(30, 20, false)]
    [InlineData(60, 5, false)]
    public void AHurriedClickCountsThoughItDragsTheViewALittle(float way, int frames, bool isClick)
    {
        Host.Scenes.Active.Create("Camera").AddComponent<Camera>();
        SceneObject sea = Host.Scenes.Active.Create("Sea");
        sea.AddComponent<PointerBackground>();
        sea.AddComponent(new Listener("sea", _calls));
        Clickable jet = AddShape("jet").AddComponent(new Clickable());

        Host.PressAt(new Vector2(960, 540));
        Host.MovePointer(new Vector2(960 + way, 540));
        Advance(frames);
        Host.ReleaseAt(new Vector2(960 + way, 540));

        Assert.Equal(isClick, jet.IsClicked);
    }

    [Fact]
    public void TheBackgroundIsDraggedByAShipThatIsNotDraggedItself()
    {
        Host.Scenes.Active.Create("Camera").AddComponent<Camera>();
        AddShape("ship").AddComponent<Clickable>();
        SceneObject sea = Host.Scenes.Active.Create("Sea");
        sea.AddComponent<PointerBackground>();
        sea.AddComponent(new Listener("sea", _calls));

        Host.DragPointer(new Vector2(960, 540), new Vector2(960, 640));

        Assert.Equal(["sea enter", "sea begin", "sea drag <0, 100>", "sea end"], _calls);
    }

    [Fact]
    public void NothingOutsideAClipAreaIsHit()
    {
        SceneObject window = AddImage(_canvas, "window", OnLeft);
        window.AddComponent<ClipArea>();
        SceneObject wide = AddImage(window, "wide", Vector2.Zero);
        wide.RectTransform!.Width = 1000;
        wide.AddComponent(new Listener("wide", _calls));

        Host.ClickAt(OnRight);
        Assert.DoesNotContain("wide click", _calls);
        Host.ClickAt(OnLeft);
        Assert.Contains("wide click", _calls);
    }

    private static SceneObject AddImage(SceneObject parent, string name, Vector2 position)
    {
        SceneObject image = parent.AddChild(name);
        image.AddComponent<Image>();
        if (parent.GetComponent<Canvas>() is not null)
            image.RectTransform!.SetAnchors(Anchor.BottomLeft, Anchor.BottomLeft);
        image.RectTransform!.AnchoredPosition = position;
        return image;
    }

    private SceneObject AddShape(string name)
    {
        SceneObject carrier = Host.Scenes.Active.Create(name);
        carrier.AddComponent(new CircleShape(0.1f));
        return carrier;
    }

    private sealed class Clickable : SceneComponent, IPointerClick
    {
        public bool IsClicked { get; private set; }

        public void OnPointerClick(PointerEvent pointer) => IsClicked = true;
    }

    private sealed class Listener(string name, List<string> calls) : SceneComponent,
        IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag, IDrop
    {
        public void OnPointerEnter(PointerEvent pointer) => calls.Add($"{name} enter");
        public void OnPointerExit(PointerEvent pointer) => calls.Add($"{name} exit");
        public void OnPointerDown(PointerEvent pointer) => calls.Add($"{name} down");
        public void OnPointerUp(PointerEvent pointer) => calls.Add($"{name} up");
        public void OnPointerClick(PointerEvent pointer) => calls.Add($"{name} click");
        public void OnBeginDrag(PointerEvent pointer) => calls.Add($"{name} begin");
        public void OnDrag(PointerEvent pointer) => calls.Add(FormattableString.Invariant($"{name} drag {pointer.Delta}"));
        public void OnEndDrag(PointerEvent pointer) => calls.Add($"{name} end");
        public void OnDrop(PointerEvent pointer) => calls.Add($"{name} drop");
    }
}
