using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// A sprite that code paints: one unit is a metre, from the upper left corner, y down. The callback runs on any thread.
/// </summary>
public sealed class DrawnSprite(string name, Vector2 size, Action<SKCanvas> paint) : PaintedSprite(name)
{
    public override Vector2 Size { get; } = size;

    protected internal override void Paint(SKCanvas canvas) => paint(canvas);
}
