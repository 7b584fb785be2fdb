using System.Numerics;

namespace Ironwake.Buildables.ProgressBars;

/// <summary>A health bar as its owner's place sees it.</summary>
public interface IHealthBar
{
    /// <summary>Where the bar is, measured from its owner in metres.</summary>
    Vector2 Offset { get; set; }
}
