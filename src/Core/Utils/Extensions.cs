using Ironwake.Engine;

namespace Ironwake.Utils;

/// <summary>Small help that is used all over the game.</summary>
public static class Extensions
{
    /// <summary>
    /// Combines the hashes of an object's values, leaving out missing ones. It is a product: one value with the hash
    /// 0 makes the whole 0.
    /// </summary>
    public static int GetHashCode(this object _, params ReadOnlySpan<object?> values)
    {
        int hash = 17;
        foreach (object? value in values)
        {
            if (value is not null)
                hash = unchecked(hash * value.GetHashCode() * 23);
        }

        return hash;
    }

    /// <summary>The nearest component on the object or above it, inactive objects included.</summary>
    public static T GetComponentInInactiveParent<T>(this SceneObject sceneObject) where T : class =>
        sceneObject.GetComponentInParents<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"Neither {sceneObject.Path} nor what is above it has a {typeof(T).Name}.");

    /// <summary>The component of a child that must be there, found by its name or a path such as "Canvas/Bar".</summary>
    public static T? FindNamedComponent<T>(this Transform transform, string componentName) where T : class =>
        transform.SceneObject.GetChild(componentName).GetComponent<T>();

    /// <summary>Makes the object a root and leaves it where, how and as big as it is.</summary>
    public static void DetachPreservingWorldTransform(this Transform transform) => transform.SceneObject.SetParent(null);

    /// <summary>
    /// The items shuffled by <see cref="RandomGenerator"/>, which LINQ's own shuffling knows nothing of. Enumerate it
    /// once: every time it is drawn anew.
    /// </summary>
    public static IOrderedEnumerable<T> InRandomOrder<T>(this IEnumerable<T> items) => items.OrderBy(_ => RandomGenerator.Value);

    /// <summary>The middle item; of an even number, the upper of the two.</summary>
    public static T Middle<T>(this IReadOnlyList<T> items) => items[items.Count / 2];

    /// <summary>The object if it is a <typeparamref name="T"/>.</summary>
    public static T? Parse<T>(this object? thing) where T : class => thing as T;

    /// <summary>What follows the last delimiter, or the whole path if nothing does.</summary>
    public static string GetFileName(this string path, char delimiter)
    {
        int start = path.LastIndexOf(delimiter) + 1;
        return start < path.Length ? path[start..] : path;
    }

    /// <summary>Equality that either side may be missing for.</summary>
    public static bool SmartEquals(this object? original, object? other) => Equals(original, other);
}
