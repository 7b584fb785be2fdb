using Ironwake.Engine.Interface;

namespace Ironwake.Engine.Drawing;

/// <summary>A component that draws something in the world.</summary>
public abstract class Renderer : SceneComponent
{
    // A view on a canvas draws it, and no camera.
    private bool _isInView;

    /// <summary>The coarse order: greater ones are drawn over smaller ones.</summary>
    public int SortingLayer { get; set; }

    /// <summary>The order within a layer; where it is equal, the greater z lies behind.</summary>
    public int SortingOrder { get; set; }

    /// <summary>The area in the world that the drawing covers, valid at any time.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>Set while there is surely nothing to draw, so that the <see cref="RendererList"/> can drop it meanwhile.</summary>
    internal bool IsBlank
    {
        get;
        private protected set
        {
            field = value;
            if (!value && IsRunning && !_isInView)
                GameHost.Current.Drawing.Renderers.List(this);
        }
    }

    /// <summary>Whether the <see cref="RendererList"/> holds an entry for it.</summary>
    internal bool IsListed { get; set; }

    /// <summary>Counts renderers as they first run, which settles what lies above where all else is equal.</summary>
    internal int Serial { get; set; }

    /// <summary>Adds the triangles, in world coordinates.</summary>
    protected internal abstract void Draw(DrawList list);

    internal virtual bool IsSeenIn(in Rect view) => Bounds.Overlaps(view);

    internal override void JoinSystem(GameHost host)
    {
        _isInView = RendererView.IsAbove(SceneObject);
        if (!_isInView)
            host.Drawing.Renderers.Add(this);
    }

    internal override void LeaveSystem(GameHost host)
    {
        if (!_isInView)
            host.Drawing.Renderers.Remove();
    }
}
