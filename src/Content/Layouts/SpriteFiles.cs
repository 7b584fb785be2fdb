using System.Numerics;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Layouts;

/// <summary>Reads the vector pictures that lie beside the program.</summary>
internal static class SpriteFiles
{
    /// <param name="name">Folder and name below Sprites, without the ending.</param>
    public static SvgSprite Load(string name, Vector2? pivot = null) =>
        SvgSprite.FromFile(Path.Combine(SpriteContent.Folder, name + ".svg"), pivot);
}
