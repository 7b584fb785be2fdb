using System.Diagnostics.CodeAnalysis;
using Ironwake.Engine;

namespace Ironwake.Buildables;

/// <summary>Questions about targets that may be missing.</summary>
public static class TargetExtensions
{
    /// <summary>True for a target that is still there and has health left.</summary>
    public static bool IsAlive([NotNullWhen(true)] this ITarget? target) => target.Exists() && !target.IsDestroyed;
}
