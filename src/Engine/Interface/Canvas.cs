using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>What a canvas is stretched over.</summary>
public enum CanvasSpace
{
    /// <summary>The window, above all cameras' pictures. World coordinates below it are pixels.</summary>
    Screen,

    /// <summary>The view of a camera, among the things in the world that it shows.</summary>
    Camera,

    /// <summary>Nothing: it stands in the world, as large and as scaled as its object says.</summary>
    World,
}

/// <summary>
/// Draws the elements below its object. On the screen and over a camera it measures in the units of the design and
/// always holds all of <see cref="GameScreen.DesignSize"/>. A canvas below another one keeps its own rectangle and
/// only has an order of its own.
/// </summary>
public sealed partial class Canvas : Element, IScreenDrawer
{
    private CanvasRenderer? _renderer;

    public CanvasSpace Space { get; init; }

    /// <summary>The camera of a canvas that isn't on the screen; the main one if left out.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Greater ones are drawn over smaller ones; of equals, the one that ran last.</summary>
    public int SortingOrder
    {
        get;
        set
        {
            field = value;
            if (_renderer is not null)
                _renderer.SortingOrder = value;
        }
    }

    /// <summary>The coarse order among the things in the world, if the canvas is one of them.</summary>
    public int SortingLayer
    {
        get;
        set
        {
            field = value;
            if (_renderer is not null)
                _renderer.SortingLayer = value;
        }
    }

    int IScreenDrawer.ScreenOrder => SortingOrder;

    /// <summary>The canvas itself or the uppermost one above it, which decides where they all are.</summary>
    internal Canvas Root
    {
        get
        {
            Canvas root = this;
            for (SceneObject? at = SceneObject.Parent; at is not null; at = at.Parent)
                root = at.RectTransform?.Canvas ?? root;
            return root;
        }
    }

    private Camera? ShownBy => Camera ?? GameHost.Current.Drawing.MainCamera;

    /// <summary>The place in the world of the canvas that a screen position shows.</summary>
    public Vector2 ScreenToWorld(Vector2 screen)
    {
        Canvas root = Root;
        return root.Space == CanvasSpace.Screen ? screen : root.ShownBy?.ScreenToWorld(screen) ?? screen;
    }

    void IScreenDrawer.DrawOnScreen(DrawList list) => Draw(list);

    protected internal override void OnCreated()
    {
        Fit();
        GameHost.Current.Screen.Resized += Fit;
    }

    protected internal override void OnGone() => GameHost.Current.Screen.Resized -= Fit;

    internal override void JoinSystem(GameHost host)
    {
        host.Interface.Add(this);
        if (Root.Space == CanvasSpace.Screen)
            host.Drawing.Add(this);
        else if (_renderer is null)
            _renderer = SceneObject.AddComponent(new CanvasRenderer(this));
        else
            _renderer.IsEnabled = true;
    }

    internal override void LeaveSystem(GameHost host)
    {
        host.Interface.Remove(this);
        host.Drawing.Remove(this);
        if (_renderer is not null)
            _renderer.IsEnabled = false;
    }

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Canvas = this;
        Fit();
    }

    /// <summary>Stretches the canvas over the window or its camera's view.</summary>
    internal void Fit()
    {
        if (Space == CanvasSpace.World || SceneObject.Parent?.RectTransform is not null)
            return;

        if (Space == CanvasSpace.Screen)
        {
            Vector2 screen = GameHost.IsRunning ? GameHost.Current.Screen.Size : GameScreen.DesignSize;
            Fit(screen, screen * RectTransform.Pivot);
        }
        else if (GameHost.IsRunning && ShownBy is { } camera)
        {
            Transform.Rotation = camera.Transform.Rotation;
            Fit(camera.ViewSize, camera.Transform.Position2D);
        }
    }

    private void Fit(Vector2 area, Vector2 position)
    {
        Vector2 scales = area / GameScreen.DesignSize;
        float scale = Math.Min(scales.X, scales.Y);
        Transform.LocalScale = new Vector3(scale, scale, 1);
        RectTransform.Size = scale > 0 ? area / scale : GameScreen.DesignSize;
        Transform.Position2D = position;
    }
}
