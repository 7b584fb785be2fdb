namespace Ironwake.Engine.Drawing;

/// <summary>Memory for the points of the ribbon that is being drawn; the next one uses it again.</summary>
internal static class RibbonScratch
{
    private static RibbonPoint[] _points = new RibbonPoint[128];

    public static Span<RibbonPoint> Take(int count)
    {
        if (_points.Length < count)
            _points = new RibbonPoint[count * 2];
        return _points.AsSpan(0, count);
    }
}
