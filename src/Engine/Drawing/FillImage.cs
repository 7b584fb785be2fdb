using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>The side from which a <see cref="FillImage"/> fills up.</summary>
public enum FillOrigin
{
    Left,
    Bottom,
}

/// <summary>
/// A sprite in the world of which only a part is shown: a building that grows with its construction, a health bar.
/// </summary>
public sealed class FillImage(Sprite? sprite = null) : Renderer
{
    private float _fillAmount = 1;

    public Sprite? Sprite => sprite;

    public Colour Tint { get; set; } = Colour.White;

    public FillOrigin Origin { get; set; }

    /// <summary>Where the shown part begins, from 0 to 1; above 0 it is a band instead of a fill.</summary>
    public float FillStart { get; set; }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    /// <summary>However far away the camera is, it is drawn at least so wide and high.</summary>
    public Vector2 LeastSizeInPixels { get; set; }

    /// <summary>The area of the whole sprite, however much of it is shown.</summary>
    public override Rect Bounds => SpriteShape.Around(sprite?.Area ?? default, Transform.LocalToWorld);

    protected internal override void Draw(DrawList list)
    {
        if (sprite is null || FillAmount <= FillStart || Tint.A <= 0)
            return;

        Matrix3x2 toWorld = Transform.LocalToWorld;
        (float left, float bottom, float right, float top) = ShownShare();
        Rect area = SpriteShape.AtLeast(sprite.Area, LeastSizeInPixels, toWorld, list);
        Rect shownArea = new(
            area.X + area.Width * left, area.Y + area.Height * bottom, area.Width * (right - left), area.Height * (top - bottom));
        TextureRegion region = SpriteShape.RegionOf(sprite, toWorld, list);
        TextureRegion shownRegion = region with
        {
            Left = float.Lerp(region.Left, region.Right, left),
            Right = float.Lerp(region.Left, region.Right, right),
            Top = float.Lerp(region.Bottom, region.Top, top),
            Bottom = float.Lerp(region.Bottom, region.Top, bottom),
        };
        list.AddQuad(shownRegion, shownArea, toWorld, Tint);
    }

    private (float Left, float Bottom, float Right, float Top) ShownShare() => Origin switch
    {
        FillOrigin.Left => (FillStart, 0, FillAmount, 1),
        FillOrigin.Bottom => (0, FillStart, 1, FillAmount),
        _ => throw new InvalidOperationException($"There is no origin {Origin}."),
    };
}
