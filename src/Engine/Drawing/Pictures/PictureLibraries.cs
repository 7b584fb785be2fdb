using Ironwake.Engine.Text;
using Svg.Skia;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// The libraries behind pictures and text need half a second before the first of each. A program that calls this
/// first gets that done while its window opens.
/// </summary>
public static class PictureLibraries
{
    private const string SmallestPicture =
        "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 1 1'><path fill='#fff' d='M0,0 H1 V1 Z'/></svg>";

    public static void LoadInBackground() => Task.Run(Load).Forget("Loading the picture libraries");

    private static void Load()
    {
        FontFaces.Inter(FontWeight.Regular);
        using SKSvg svg = new();
        using PixelImage image = new(1, 1);
        if (svg.FromSvg(SmallestPicture) is { } picture)
            image.Paint(canvas => canvas.DrawPicture(picture));
        SoftShapes.Region(SoftShape.Solid);
    }
}
