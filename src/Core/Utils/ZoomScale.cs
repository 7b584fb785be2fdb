namespace Ironwake.Utils;

/// <summary>What raw input is divided by to get a change of zoom.</summary>
public static class ZoomScale
{
    public const float SCROLL_WHEEL = 1200;
    public const float SWIPE = 60;
}
