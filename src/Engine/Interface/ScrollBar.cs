using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Shows which part of a scroll view's content is seen, unless all of it is. Where it or a child takes hits, the player
/// can drag it.
/// </summary>
public sealed class ScrollBar(ScrollView view) : Graphic, IBeginDrag, IDrag
{
    private const float AllOfIt = 0.999f;
    private const float LeastShare = 0.08f;

    private Vector2 _positionWhenGrabbed;

    private Vector2 Seen => view.IsVertical ? view.SeenShare with { X = 1 } : view.SeenShare with { Y = 1 };

    private Vector2 Size => RectTransform.Area.Size * Vector2.Max(Seen, new Vector2(LeastShare));

    public void OnBeginDrag(PointerEvent pointer) => _positionWhenGrabbed = view.NormalisedPosition;

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
            return;

        Vector2 way = RectTransform.ScreenToLocal(pointer.Position) - RectTransform.ScreenToLocal(pointer.PressPosition);
        view.NormalisedPosition = _positionWhenGrabbed + way / Vector2.Max(RectTransform.Area.Size - Size, Vector2.One);
    }

    protected internal override void Draw(DrawList list, Colour tint)
    {
        if (Seen is { X: > AllOfIt, Y: > AllOfIt })
            return;

        Rect track = RectTransform.Area;
        Vector2 size = Size;
        Vector2 corner = track.Min + (track.Size - size) * view.NormalisedPosition;
        RoundedRectangle.Draw(list, Rect.FromCorners(corner, corner + size), Math.Min(size.X, size.Y) / 2, Transform.LocalToWorld, tint);
    }
}
