using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Where a target's middle is, and how long it is.</summary>
public readonly record struct TargetExtent(Vector2 Position, float WidthInM)
{
    public static TargetExtent Of(ITarget target) => new(target.Position, target.Size.X);
}
