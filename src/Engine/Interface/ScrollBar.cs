using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Shows at its outer edge which part of a scroll view's content is seen, unless all of it is. The player can drag it by
/// its whole width, as what is seen is too thin to be grabbed.
/// </summary>
public sealed class ScrollBar : Graphic, IBeginDrag, IDrag
{
    /// <summary>What it should be given of the view's right or lower side.</summary>
    public const float Room = 16;

    private const float AllOfIt = 0.999f;
    private const float LeastShare = 0.08f;

    private readonly ScrollView _view;
    private readonly float _thickness;
    private Vector2 _positionWhenGrabbed;

    public ScrollBar(ScrollView view, float thickness)
    {
        (_view, _thickness) = (view, thickness);
        TakesHits = true;
    }

    private Vector2 Seen => _view.IsVertical ? _view.SeenShare with { X = 1 } : _view.SeenShare with { Y = 1 };

    /// <summary>The part of its way that it covers.</summary>
    private Vector2 Share => Vector2.Max(Seen, new Vector2(LeastShare));

    public void OnBeginDrag(PointerEvent pointer) => _positionWhenGrabbed = _view.NormalisedPosition;

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
            return;

        Vector2 way = RectTransform.ScreenToLocal(pointer.Position) - RectTransform.ScreenToLocal(pointer.PressPosition);
        _view.NormalisedPosition = _positionWhenGrabbed + way / Vector2.Max(RectTransform.Area.Size * (Vector2.One - Share), Vector2.One);
    }

    protected internal override void Draw(DrawList list, Colour tint)
    {
        if (Seen is { X: > AllOfIt, Y: > AllOfIt })
            return;

        Rect track = RectTransform.Area;
        track = _view.IsVertical
            ? track with { X = track.Max.X - _thickness, Width = _thickness }
            : track with { Height = _thickness };
        Vector2 size = track.Size * Share;
        Vector2 corner = track.Min + (track.Size - size) * _view.NormalisedPosition;
        RoundedRectangle.Draw(list, Rect.FromCorners(corner, corner + size), Math.Min(size.X, size.Y) / 2, Transform.LocalToWorld, tint);
    }
}
