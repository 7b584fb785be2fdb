using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// An unseen sprite that limits the renderers drawn after it which have a <see cref="MaskInteraction"/>. Give it
/// the sorting order right below theirs.
/// </summary>
public sealed class SpriteMask : Renderer
{
    public SpriteMask() { }

    public SpriteMask(Sprite? sprite) => Sprite = sprite;

    public Sprite? Sprite { get; set; }

    public override Rect Bounds => SpriteShape.Around(Sprite?.Area ?? default, Transform.LocalToWorld);

    protected internal override void Draw(DrawList list)
    {
        if (Sprite is not { } sprite)
            return;

        list.Mask = MaskUse.Mark;
        Matrix3x2 toWorld = Transform.LocalToWorld;
        list.AddQuad(SpriteShape.RegionOf(sprite, toWorld, list), sprite.Area, toWorld, Colour.White);
    }
}
