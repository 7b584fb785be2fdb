using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>Several pictures as one, the first at the back. They stand on the same line, with their middles together.</summary>
public sealed class StackedSprite : PaintedSprite
{
    private readonly PaintedSprite[] _layers;

    /// <param name="pivotHeightInM">How far the pivot lies above the middle of the lower edge.</param>
    public StackedSprite(float pivotHeightInM, params PaintedSprite[] layers) : base(layers[^1].Name)
    {
        _layers = layers;
        Size = layers.Select(layer => layer.Size).Aggregate(Vector2.Max);
        Pivot = new Vector2(0.5f, pivotHeightInM / Size.Y);
    }

    public override Vector2 Size { get; }

    public override Vector2 Pivot { get; }

    protected internal override void Paint(SKCanvas canvas)
    {
        foreach (PaintedSprite layer in _layers)
        {
            canvas.Save();
            canvas.Translate((Size.X - layer.Size.X) / 2, Size.Y - layer.Size.Y);
            layer.Paint(canvas);
            canvas.Restore();
        }
    }
}
