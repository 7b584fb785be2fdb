using System.Numerics;
using Ironwake.Engine.Interface;

namespace Ironwake.Engine.Tests.Interface;

public sealed class LayoutTests : HostFixture
{
    private readonly SceneObject _canvas;

    public LayoutTests()
    {
        _canvas = new SceneObject("Canvas");
        _canvas.AddComponent<Canvas>();
    }

    [Theory]
    [InlineData(1920, 1080, 1, 1920, 1080)]
    [InlineData(1280, 720, 2 / 3f, 1920, 1080)]
    [InlineData(3840, 1080, 1, 3840, 1080)]
    [InlineData(960, 1080, 0.5f, 1920, 2160)]
    public void AScreenCanvasAlwaysHoldsTheDesign(float width, float height, float scale, float unitsWide, float unitsHigh)
    {
        Host.Scenes.Active.Add(_canvas);
        Host.Screen.Resize(new Vector2(width, height));

        RectTransform canvas = _canvas.RectTransform!;
        Assert.Equal(scale, _canvas.Transform.Scale.X, 0.0001f);
        Assert.Equal(unitsWide, canvas.Width, 0.01f);
        Assert.Equal(unitsHigh, canvas.Height, 0.01f);
        AssertBounds(new Rect(0, 0, width, height), canvas);
    }

    [Fact]
    public void AnchorsHoldWhenTheParentGrowsAlsoWhileHidden()
    {
        RectTransform panel = Add(_canvas);
        panel.SetAnchors(Vector2.Zero, Vector2.One);
        panel.SetOffsets(new Vector2(100, 50), new Vector2(-100, -50));
        panel.SceneObject.IsActive = false;
        RectTransform badge = Add(panel.SceneObject);
        badge.SetAnchors(Anchor.TopRight, Anchor.TopRight);
        badge.Pivot = Anchor.TopRight;
        badge.AnchoredPosition = new Vector2(-10, -10);
        badge.Size = new Vector2(40, 20);
        AssertBounds(new Rect(100, 50, 1720, 980), panel);
        AssertBounds(new Rect(1770, 1000, 40, 20), badge);

        panel.OffsetMax = new Vector2(-500, -50);

        AssertBounds(new Rect(1370, 1000, 40, 20), badge);
        Assert.Equal(new Vector2(-10, -10), badge.AnchoredPosition);
    }

    [Fact]
    public void ALocalPositionThatAnAnimationWritesMovesTheRectangle()
    {
        RectTransform panel = Add(_canvas);
        panel.SetAnchors(Anchor.BottomLeft, Anchor.BottomLeft);
        panel.Transform.LocalPosition += new Vector3(0, 500, 0);
        panel.Transform.LocalScale = new Vector3(2, 2, 0);

        Assert.Equal(new Vector2(0, 500), panel.AnchoredPosition);
        AssertBounds(new Rect(-100, 400, 200, 200), panel);
        _canvas.RectTransform!.Size += new Vector2(200, 100);
        Assert.Equal(new Vector2(0, 500), panel.AnchoredPosition);
    }

    [Fact]
    public void AMovedObjectKeepsItsWorldPlaceOrItsLayoutAsAsked()
    {
        RectTransform left = Add(_canvas);
        RectTransform right = Add(_canvas);
        right.AnchoredPosition = new Vector2(300, 0);
        right.Size = new Vector2(500, 500);
        RectTransform icon = Add(left.SceneObject);
        icon.SetAnchors(Anchor.TopLeft, Anchor.TopLeft);
        Rect before = icon.WorldBounds;

        icon.SceneObject.SetParent(right.SceneObject);
        AssertBounds(before, icon);

        icon.AnchoredPosition = new Vector2(5, 5);
        icon.SceneObject.SetParent(left.SceneObject, keepWorldPose: false);
        Assert.Equal(new Vector2(5, 5), icon.AnchoredPosition);
    }

    [Fact]
    public void AStackFollowsItsChildrenAndItsFitterFollowsIt()
    {
        RectTransform panel = Add(_canvas);
        panel.Width = 300;
        panel.SceneObject.AddComponent(new StackLayout { IsVertical = true, Spacing = 10, Padding = 20, FillsAcross = true });
        panel.SceneObject.AddComponent(new ContentFitter { FitsHeight = true });
        RectTransform first = Add(panel.SceneObject);
        RectTransform second = Add(panel.SceneObject);
        first.Height = 50;

        LayoutGroup.RefreshNow(_canvas);
        Assert.Equal(50 + 10 + 100 + 2 * 20, panel.Height);
        Assert.Equal(new Vector2(260, 50), first.Size);
        Assert.Equal(panel.WorldBounds.Max.Y - 20, first.WorldBounds.Max.Y, 0.01f);
        Assert.Equal(first.WorldBounds.Y - 10, second.WorldBounds.Max.Y, 0.01f);

        first.SceneObject.IsActive = false;
        LayoutGroup.RefreshNow(_canvas);
        Assert.Equal(100 + 2 * 20, panel.Height);
        Assert.Equal(panel.WorldBounds.Max.Y - 20, second.WorldBounds.Max.Y, 0.01f);
    }

    [Fact]
    public void AGridBreaksItsRows()
    {
        RectTransform panel = Add(_canvas);
        panel.Size = new Vector2(320, 400);
        panel.SceneObject.AddComponent(new GridLayout { CellSize = new Vector2(100, 50), Spacing = new Vector2(10, 10) });
        RectTransform[] cells = [.. Enumerable.Range(0, 4).Select(_ => Add(panel.SceneObject))];

        LayoutGroup.RefreshNow(panel.SceneObject);

        Rect corner = panel.WorldBounds;
        AssertBounds(new Rect(corner.X + 110, corner.Max.Y - 50, 100, 50), cells[1]);
        AssertBounds(new Rect(corner.X, corner.Max.Y - 110, 100, 50), cells[3]);
    }

    private static RectTransform Add(SceneObject parent) => parent.AddChild("Rect").AddComponent<RectTransform>();

    private static void AssertBounds(Rect expected, RectTransform actual)
    {
        Rect bounds = actual.WorldBounds;
        Assert.True(
            Vector2.Distance(expected.Min, bounds.Min) < 0.01f && Vector2.Distance(expected.Max, bounds.Max) < 0.01f,
            $"Expected {expected}, got {bounds}.");
    }
}
