namespace Ironwake.Utils.Clamping;

/// <summary>Clamping that accepts bounds in the wrong order.</summary>
public static class ClampExtensions
{
    /// <summary>Looks at the lower bound first; so with swapped bounds a small value gives the lower one.</summary>
    public static float ClampLowFirst(this float value, float min, float max) =>
        value < min ? min : value > max ? max : value;
}
