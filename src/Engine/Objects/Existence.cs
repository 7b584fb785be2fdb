using System.Diagnostics.CodeAnalysis;

namespace Ironwake.Engine;

/// <summary>A thing that can be destroyed while others still refer to it.</summary>
public interface IDestroyable
{
    /// <summary>True from the moment that the thing was destroyed.</summary>
    bool IsGone { get; }
}

/// <summary>The one test for "is it still there".</summary>
public static class Existence
{
    /// <summary>
    /// False for null and for a destroyed scene object or component, whatever type the variable has.
    /// Plain objects exist as long as somebody refers to them.
    /// </summary>
    public static bool Exists([NotNullWhen(true)] this object? thing) => thing switch
    {
        null => false,
        IDestroyable destroyable => !destroyable.IsGone,
        _ => true,
    };

    // These two answer the same without the search for the interface, which is most of what reading a position costs.
    public static bool Exists([NotNullWhen(true)] this SceneComponent? component) => component is { IsGone: false };

    public static bool Exists([NotNullWhen(true)] this SceneObject? sceneObject) => sceneObject is { IsGone: false };
}
