using System.Collections.Concurrent;
using System.Reflection;

namespace Ironwake.Engine;

/// <summary>The callbacks that a component class has a body for, so that nobody makes an empty call.</summary>
internal readonly struct CallbackTraits(ushort bits)
{
    private static readonly ConcurrentDictionary<Type, CallbackTraits> Known = new();

    public static CallbackTraits Of(Type type) => Known.GetOrAdd(type, Inspect);

    public bool Has(Callback callback) => (bits & 1 << (int)callback) != 0;

    // Found by name alone: a component must have no other method that is named like a callback.
    private static CallbackTraits Inspect(Type type)
    {
        int found = 0;
        foreach (Callback callback in Enum.GetValues<Callback>())
        {
            MethodInfo method = type.GetMethod($"On{callback}", BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!;
            if (method.DeclaringType != typeof(SceneComponent))
                found |= 1 << (int)callback;
        }

        return new CallbackTraits((ushort)found);
    }
}
