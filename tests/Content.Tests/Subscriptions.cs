using System.Reflection;

namespace Ironwake.Content.Tests;

/// <summary>Counts the listeners of every event that can be reached from some objects.</summary>
internal sealed class Subscriptions
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Dictionary<object, Dictionary<FieldInfo, int>> _counts = new(ReferenceEqualityComparer.Instance);

    public Subscriptions(params object[] roots)
    {
        Stack<object?> open = new(roots);
        while (open.TryPop(out object? thing))
        {
            if (thing is null || _counts.ContainsKey(thing))
                continue;

            _counts[thing] = [];
            foreach (object? neighbour in Visit(thing))
                open.Push(neighbour);
        }
    }

    /// <summary>The events that have more listeners now.</summary>
    public IEnumerable<string> FindGrowthSince(Subscriptions earlier) =>
        from owner in _counts
        where earlier._counts.ContainsKey(owner.Key)
        from count in owner.Value
        where count.Value > earlier._counts[owner.Key][count.Key]
        select $"{owner.Key.GetType().Name}.{count.Key.Name}";

    private IEnumerable<object?> Visit(object thing)
    {
        if (thing is Delegate listeners)
            return listeners.GetInvocationList().Select(listener => listener.Target);
        if (thing is IEnumerable<object> items)
            return [.. items, .. ReadFields(thing)];
        return thing.GetType().Namespace?.StartsWith("Ironwake", StringComparison.Ordinal) == true ? ReadFields(thing) : [];
    }

    private IEnumerable<object?> ReadFields(object thing)
    {
        for (Type? type = thing.GetType(); type is not null; type = type.BaseType)
        {
            foreach (FieldInfo field in type.GetFields(OwnFields).Where(field => !field.FieldType.IsValueType))
            {
                object? value = field.GetValue(thing);
                if (type.GetEvent(field.Name, OwnFields) is not null)
                    _counts[thing][field] = (value as Delegate)?.GetInvocationList().Length ?? 0;
                yield return value;
            }
        }
    }
}
