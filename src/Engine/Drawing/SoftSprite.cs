using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>One of the shared pictures of light and smoke as a sprite of a given size in metres.</summary>
public sealed class SoftSprite(SoftShape shape, Vector2 size) : Sprite
{
    public SoftSprite(SoftShape shape, float size) : this(shape, new Vector2(size)) { }

    public override string Name { get; } = shape.ToString();

    public override Vector2 Size { get; } = size;

    public override TextureRegion GetRegion(float pixelsPerMetre) => SoftShapes.Region(shape);
}
