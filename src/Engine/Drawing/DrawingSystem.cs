using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Interface;

namespace Ironwake.Engine.Drawing;

/// <summary>Turns the running renderers, seen through the camera, and the interface above them into a list to draw.</summary>
public sealed class DrawingSystem
{
    private readonly DrawList _list = new();

    internal DrawingSystem(bool isDrawn) => Renderers = new RendererList(isDrawn);

    /// <summary>The camera that runs. Of several, the one that began last.</summary>
    public Camera? MainCamera { get; internal set; }

    /// <summary>How many renderers run, seen or not.</summary>
    public int RendererCount => Renderers.Count;

    internal RendererList Renderers { get; }

    /// <summary>Makes the picture of the current moment. The list is good until the next call.</summary>
    public DrawList BuildFrame()
    {
        if (!GameHost.Current.IsDrawn)
            throw new InvalidOperationException("This host was started as one that nobody draws.");

        _list.Begin(GameHost.Current.Screen.Size);
        ReadOnlySpan<RendererList.Entry> renderers = Renderers.Sort();
        if (MainCamera is { } camera)
            Draw(renderers, camera);

        List<Canvas> canvases = GameHost.Current.Interface.Canvases;
        for (int i = 0; i < canvases.Count; i++)
            Draw(canvases[i]);

        PaintedSprite.TakeAllPainted();
        TextureAtlas.Shared.EndFrame(_list);
        return _list;
    }

    private void Draw(ReadOnlySpan<RendererList.Entry> renderers, Camera camera)
    {
        Rect view = camera.ViewBounds;
        _list.BeginPass(camera.WorldToScreenMatrix, view);
        foreach (ref readonly RendererList.Entry entry in renderers)
        {
            Renderer renderer = entry.Renderer;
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
    }

    private void Draw(Canvas canvas)
    {
        _list.ResetState();
        try
        {
            canvas.Draw(_list);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{canvas}, {nameof(Canvas.Draw)}");
        }
    }
}
