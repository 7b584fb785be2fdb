using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>Draws a canvas among the things in the world.</summary>
internal sealed class CanvasRenderer : Renderer
{
    private readonly Canvas _canvas;

    public CanvasRenderer(Canvas canvas)
    {
        _canvas = canvas;
        SortingLayer = canvas.SortingLayer;
        SortingOrder = canvas.SortingOrder;
    }

    public override Rect Bounds
    {
        get
        {
            _canvas.Fit();
            return _canvas.RectTransform.WorldBounds;
        }
    }

    protected internal override void Draw(DrawList list) => _canvas.Draw(list);
}
