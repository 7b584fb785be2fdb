using System.Numerics;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine.Drawing;

/// <summary>Turns the running renderers, seen through each camera, and the interface above them into a list to draw.</summary>
public sealed class DrawingSystem
{
    private readonly List<Camera> _cameras = [];
    private readonly List<IScreenDrawer> _screenDrawers = [];
    private readonly DrawList _list = new();

    internal DrawingSystem(bool isDrawn) => Renderers = new RendererList(isDrawn);

    /// <summary>What shows where no camera draws.</summary>
    public Colour Background { get; set; } = Colour.Black;

    /// <summary>The running cameras, those that draw first at the beginning.</summary>
    public IReadOnlyList<Camera> Cameras
    {
        get
        {
            SortCameras();
            return _cameras;
        }
    }

    /// <summary>The running camera tagged <see cref="Camera.MainTag"/>, or the first one if none is.</summary>
    public Camera? MainCamera
    {
        get
        {
            foreach (Camera camera in _cameras)
            {
                if (camera.SceneObject.Tag == Camera.MainTag)
                    return camera;
            }

            return _cameras.Count > 0 ? _cameras[0] : null;
        }
    }

    /// <summary>How many renderers run, seen or not.</summary>
    public int RendererCount => Renderers.Count;

    internal RendererList Renderers { get; }

    /// <summary>Puts something over the world's picture until it is removed.</summary>
    public void Add(IScreenDrawer drawer) => _screenDrawers.Add(drawer);

    public void Remove(IScreenDrawer drawer) => _screenDrawers.Remove(drawer);

    /// <summary>Makes the picture of the current moment. The list is good until the next call.</summary>
    public DrawList BuildFrame()
    {
        if (!GameHost.Current.IsDrawn)
            throw new InvalidOperationException("This host was started as one that nobody draws.");

        Vector2 screen = GameHost.Current.Screen.Size;
        _list.Begin(screen);
        _list.Background = Background;

        ReadOnlySpan<RendererList.Entry> renderers = Renderers.Sort();
        SortCameras();
        for (int i = 0; i < _cameras.Count; i++)
            Draw(renderers, _cameras[i]);

        SortScreenDrawers();
        for (int i = 0; i < _screenDrawers.Count; i++)
            Draw(_screenDrawers[i]);

        PaintedSprite.TakeAllPainted();
        TextureAtlas.Shared.EndFrame(_list);
        return _list;
    }

    internal void Add(Camera camera) => _cameras.Add(camera);

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    private void Draw(ReadOnlySpan<RendererList.Entry> renderers, Camera camera)
    {
        Rect view = camera.ViewBounds;
        _list.BeginPass(camera.WorldToScreenMatrix, view);
        _list.PushClip(camera.PixelRect);
        foreach (ref readonly RendererList.Entry entry in renderers)
        {
            Renderer renderer = entry.Renderer;
            if (camera.LayerMask != Camera.AllLayers && !camera.Sees(renderer.SceneObject.Layer))
                continue;

            try
            {
                if (renderer.IsSeenIn(view))
                    renderer.Draw(_list);
            }
            catch (Exception exception)
            {
                // It would fail again in every frame.
                Log.Exception(exception, $"{renderer}, {nameof(Renderer.Draw)}; it is switched off");
                renderer.IsEnabled = false;
            }

            _list.Mask = MaskUse.None;
        }

        _list.PopClip();
    }

    private void Draw(IScreenDrawer drawer)
    {
        _list.ResetState();
        try
        {
            drawer.DrawOnScreen(_list);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{drawer}, {nameof(IScreenDrawer.DrawOnScreen)}");
        }
    }

    private void SortCameras()
    {
        for (int i = 1; i < _cameras.Count; i++)
        {
            for (int at = i; at > 0 && _cameras[at].Depth < _cameras[at - 1].Depth; at--)
                (_cameras[at], _cameras[at - 1]) = (_cameras[at - 1], _cameras[at]);
        }
    }

    private void SortScreenDrawers()
    {
        for (int i = 1; i < _screenDrawers.Count; i++)
        {
            for (int at = i; at > 0 && _screenDrawers[at].ScreenOrder < _screenDrawers[at - 1].ScreenOrder; at--)
                (_screenDrawers[at], _screenDrawers[at - 1]) = (_screenDrawers[at - 1], _screenDrawers[at]);
        }
    }
}
