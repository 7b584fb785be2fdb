using System.Numerics;

namespace Ironwake.UI.Panels;

/// <summary>How a panel slides. Lengths are in units of the canvas.</summary>
public sealed record SlidingPanelSettings
{
    /// <summary>How far above its hidden place the panel is shown.</summary>
    public float ShownPositionYDelta { get; init; } = 500;

    /// <summary>About how long sliding in takes, in seconds.</summary>
    public float ShowSmoothTimeInS { get; init; } = 0.05f;

    /// <summary>About how long sliding out takes, in seconds.</summary>
    public float HideSmoothTimeInS { get; init; } = 0.2f;

    /// <summary>How near the panel must be to count as arrived.</summary>
    public float PositionEqualityMargin { get; init; } = 2;

    /// <summary>The scale of the shown panel. Without one, the scale doesn't change.</summary>
    public Vector2? ShownScale { get; init; }

    /// <summary>How near the scale must be to count as reached.</summary>
    public float ScaleEqualityMargin { get; init; } = 0.005f;
}
