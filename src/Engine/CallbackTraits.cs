/*
 * Tells which callbacks a component's class overrides, as flags by which CallbackRegister picks
 * its lists. A lookup tries the component's own KnownCallbacks, then the dictionary shared by
 * type, and only then reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Ironwake.Engine;

/// <summary>The callbacks that a component class has a body for.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    Created = 1,
    FirstFrame = 2,
    Step = 4,
    Frame = 8,
    LateFrame = 16,
    Show = 32,
    ApplicationPause = 64,
}

/// <summary>Finds out once per class which callbacks it overrides, so that no frame makes an empty call.</summary>
internal static class CallbackTraits
{
    private static readonly ConcurrentDictionary<Type, Callbacks> Known = new();

    public static Callbacks Of(SceneComponent component) => component.KnownCallbacks ??= Known.GetOrAdd(component.GetType(), Inspect);

    /// <summary>
    /// A class that overrides OnStep and OnShow gets 4 | 32 = 36.
    /// </summary>
    private static Callbacks Inspect(Type type) =>
        Flag(type, nameof(SceneComponent.OnCreated), Callbacks.Created)
        | Flag(type, nameof(SceneComponent.OnFirstFrame), Callbacks.FirstFrame)
        | Flag(type, nameof(SceneComponent.OnStep), Callbacks.Step)
        | Flag(type, nameof(SceneComponent.OnFrame), Callbacks.Frame)
        | Flag(type, nameof(SceneComponent.OnLateFrame), Callbacks.LateFrame)
        | Flag(type, nameof(SceneComponent.OnShow), Callbacks.Show)
        | Flag(type, nameof(SceneComponent.OnApplicationPause), Callbacks.ApplicationPause);

    private static Callbacks Flag(Type type, string method, Callbacks flag)
    {
        MethodInfo? found = type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        // DeclaringType is the most derived class with a body, so an override inherited from an
        // intermediate class counts too. A null result also yields the flag.
        return found?.DeclaringType == typeof(SceneComponent) ? Callbacks.None : flag;
    }
}
