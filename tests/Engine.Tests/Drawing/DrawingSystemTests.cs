using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Engine.Tests.Drawing;

public sealed class DrawingSystemTests : HostFixture
{
    private static readonly int[] OneCorner = [0, 0, 0];

    private readonly Camera _camera;

    public DrawingSystemTests()
    {
        Host.Screen.Resize(new Vector2(1600, 800));
        _camera = Host.Scenes.Active.Create("Camera").AddComponent<Camera>();
    }

    [Fact]
    public void RenderersAreDrawnByLayerThenOrderThenDepthThenAge()
    {
        AddMark('f', layer: 1, order: -5);
        AddMark('d', order: 1);
        AddMark('b', z: 2);
        AddMark('c', z: 2);
        AddMark('a', z: 9);
        Mark moving = AddMark('e', order: 2);
        Assert.Equal("abcdef", Draw());

        moving.SortingOrder = 0;
        Assert.Equal("abcedf", Draw());

        moving.IsEnabled = false;
        AddMark('4', layer: 2);
        AddMark('2', z: 2);
        AddMark('1', layer: -1);
        AddMark('3', z: 1);
        Assert.Equal("1abc23df4", Draw());
    }

    [Fact]
    public void WhatStopsRunningVanishesAndReturnsToItsPlace()
    {
        Mark first = AddMark('a');
        AddMark('b');
        first.IsEnabled = false;
        Assert.Equal("b", Draw());
        first.IsEnabled = true;
        first.SceneObject.IsActive = false;
        first.SceneObject.IsActive = true;
        Assert.Equal("ab", Draw());
        first.SceneObject.Destroy();
        Assert.Equal("b", Draw());
    }

    [Fact]
    public void ManyNewcomersAndLeaversWithoutAnyDrawingLeaveASoundList()
    {
        for (int i = 0; i < 2000; i++)
            AddMark('x', order: 7 * i % 31).SceneObject.Destroy();
        for (int i = 0; i < 600; i++)
            AddMark((char)(1000 + 77 * i % 600), order: 77 * i % 600);

        string drawn = Draw();
        Assert.Equal(600, drawn.Length);
        Assert.Equal(string.Concat(drawn.Order()), drawn);
        Assert.Equal(600, Host.Drawing.RendererCount);
    }

    [Fact]
    public void TheInterfaceIsDrawnOverWhatTheCameraSees()
    {
        AddSheet('2', order: 2);
        AddSheet('1', order: 1);
        AddMark('a');
        AddMark('-', x: 10.6f);
        Assert.Equal("a12", Draw());

        _camera.IsEnabled = false;
        Assert.Equal("12", Draw());
    }

    [Fact]
    public void ARendererThatFailsIsLoggedOnceAndTheOthersGoOn()
    {
        AddMark('!');
        AddMark('a');
        Assert.Equal("a", Draw());
        Assert.Equal("a", Draw());
        Assert.Single(Errors);
    }

    [Theory]
    [InlineData(0, 0, 800, 400)]
    [InlineData(10, 5, 1600, 800)]
    [InlineData(-10, -5, 0, 0)]
    public void ScreenPositionsStartAtTheLowerLeft(float x, float y, float screenX, float screenY)
    {
        _camera.Transform.Position2D = new Vector2(3, 4);
        Vector2 world = new(3 + x, 4 + y);
        Vector2 screen = new(screenX, screenY);
        Assert.Equal(screen, _camera.WorldToScreen(world));
        Assert.Equal(world, _camera.ScreenToWorld(screen));
        Assert.Equal(screen / Host.Screen.Size, _camera.WorldToViewport(world));
    }

    [Fact]
    public void ATiltedCameraSeesBeyondItsCorners()
    {
        _camera.Transform.Rotate(90);
        Assert.Equal(10, _camera.ViewBounds.Width, 3);
        Assert.Equal(20, _camera.ViewBounds.Height, 3);
        Vector2 above = _camera.WorldToScreen(new Vector2(0, 5));
        Assert.Equal(1200, above.X, 2);
        Assert.Equal(400, above.Y, 2);
    }

    [Fact]
    public void ASteadyFrameMakesNoGarbage()
    {
        for (int i = 0; i < 500; i++)
            AddMark('x', order: i % 7);
        Draw();
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 10; i++)
                Host.Drawing.BuildFrame();
        }));
    }

    private Mark AddMark(char sign, int layer = 0, int order = 0, float z = 0, float x = 0)
    {
        SceneObject carrier = Host.Scenes.Active.Create(sign.ToString());
        carrier.Transform.Position = new Vector3(x, 0, z);
        return carrier.AddComponent(new Mark(sign) { SortingLayer = layer, SortingOrder = order });
    }

    private void AddSheet(char sign, int order) =>
        Host.Scenes.Active.AddCanvas("Canvas", order).SceneObject.AddComponent(new Sheet(sign));

    /// <summary>The signs in the order in which they were drawn; each hides in the colour of its vertex.</summary>
    private string Draw()
    {
        DrawList list = Host.Drawing.BuildFrame();
        char[] signs = new char[list.Vertices.Length];
        for (int i = 0; i < signs.Length; i++)
            signs[i] = (char)list.Vertices[i].Colour;
        return new string(signs);
    }

    private static void AddSign(DrawList list, char sign) =>
        list.AddTriangles(Texture.White, [new Vertex(default, default, sign)], OneCorner);

    private sealed class Mark(char sign) : Renderer
    {
        public override Rect Bounds => Rect.FromCentre(Transform.Position2D, Vector2.One);

        protected internal override void Draw(DrawList list)
        {
            if (sign == '!')
                throw new InvalidOperationException("Out of ink.");
            AddSign(list, sign);
        }
    }

    private sealed class Sheet(char sign) : Graphic
    {
        protected internal override void Draw(DrawList list, Colour tint) => AddSign(list, sign);
    }
}
