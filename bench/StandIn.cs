using System.Reflection;

namespace Ironwake.Bench;

/// <summary>An object of any interface that answers with given values and else with nothing. It is slow.</summary>
internal class StandIn : DispatchProxy
{
    private Dictionary<string, object> _values = [];

    /// <param name="values">What its properties answer, by their names.</param>
    public static T Create<T>(params (string Property, object Value)[] values) where T : class
    {
        T standIn = Create<T, StandIn>();
        ((StandIn)(object)standIn)._values = values.ToDictionary(pair => "get_" + pair.Property, pair => pair.Value);
        return standIn;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        if (_values.TryGetValue(method!.Name, out object? value))
            return value;
        Type type = method.ReturnType;
        return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }
}
