using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>One picture of a <see cref="CompositeSprite"/>.</summary>
/// <param name="Pose">From the picture's own frame to that of the whole.</param>
public readonly record struct SpritePiece(PaintedSprite Picture, Matrix3x2 Pose);

/// <summary>Several pictures as one, just large enough for all. Its pivot is the origin of the frame they are posed in.</summary>
public sealed class CompositeSprite : PaintedSprite
{
    private readonly IReadOnlyList<SpritePiece> _pieces;
    private readonly Rect _area;

    public CompositeSprite(string name, IReadOnlyList<SpritePiece> pieces) : base(name)
    {
        _pieces = pieces;
        _area = pieces.Select(piece => SpriteShape.Around(piece.Picture.Area, piece.Pose)).Aggregate((all, area) => all.Union(area));
    }

    public override Vector2 Size => _area.Size;
    public override Vector2 Pivot => -_area.Min / _area.Size;

    protected internal override void Paint(SKCanvas canvas)
    {
        Matrix3x2 toCanvas = Matrix3x2.Invert(FromCanvas(_area), out Matrix3x2 inverse) ? inverse : Matrix3x2.Identity;
        foreach ((PaintedSprite picture, Matrix3x2 pose) in _pieces)
        {
            Matrix3x2 way = FromCanvas(picture.Area) * pose * toCanvas;
            canvas.Save();
            canvas.Concat(new SKMatrix(way.M11, way.M21, way.M31, way.M12, way.M22, way.M32, 0, 0, 1));
            canvas.ClipRect(new SKRect(0, 0, picture.Size.X, picture.Size.Y), antialias: true);
            picture.Paint(canvas);
            canvas.Restore();
        }
    }

    /// <summary>Pictures are painted from their upper left corner, with y down.</summary>
    private static Matrix3x2 FromCanvas(Rect area) => new(1, 0, 0, -1, area.X, area.Max.Y);
}
