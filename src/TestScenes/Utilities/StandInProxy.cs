/*
 * Answers calls on an interface from a table of functions keyed by method name. Teach makes the
 * proxy learn from one call, for which Invoke stores the lesson instead of answering. Otherwise
 * void calls go to Remember, which handles setters and event accessors, and the rest are answered
 * from the table, which gets a default on first use. Raise calls the delegates that the event
 * accessors have gathered.
 */
using System.Reflection;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>What is behind a <see cref="StandIn"/>. Members are told apart by their names alone.</summary>
internal class StandInProxy : DispatchProxy
{
    private const string Getter = "get_";
    private const string Setter = "set_";
    private const string Adder = "add_";
    private const string Remover = "remove_";

    private readonly Dictionary<string, Func<object?[], object?>> _answers = [];
    private readonly Dictionary<string, Delegate?> _subscribers = [];
    private Func<object?[], object?>? _lesson;

    public static object Create(Type interfaceType) => Create(interfaceType, typeof(StandInProxy));

    /// <summary>The member that <paramref name="call"/> calls first gets the answer.</summary>
    public void Teach(Action call, Func<object?[], object?> answer)
    {
        _lesson = answer;
        call();
        if (_lesson is not null)
            throw new ArgumentException("No member of the stand-in was called.", nameof(call));
    }

    public void Raise(string eventName, EventArgs args) =>
        _subscribers.GetValueOrDefault(eventName)?.DynamicInvoke(this, args);

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        string name = method!.Name;
        arguments ??= [];
        if (_lesson is not null)
        {
            _answers[name] = _lesson;
            _lesson = null;
            // A value type gets its default and not null, as the caller receives the result
            // unboxed.
            return NothingOf(method.ReturnType);
        }

        if (method.ReturnType == typeof(void))
        {
            Remember(name, arguments);
            return null;
        }

        if (!_answers.TryGetValue(name, out Func<object?[], object?>? answer))
            _answers[name] = answer = CreateUsualAnswer(method.ReturnType);
        return answer(arguments);
    }

    private static object? NothingOf(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;

    private static Func<object?[], object?> CreateUsualAnswer(Type type)
    {
        object? answer = type.IsInterface ? Create(type) : type == typeof(Task) ? Task.CompletedTask : NothingOf(type);
        return _ => answer;
    }

    private void Remember(string name, object?[] arguments)
    {
        // Setting Health to 5 arrives as set_Health with 5 as its last argument; from then on
        // get_Health answers 5, in place of anything taught before. An indexer's value also comes
        // last, after its keys.
        if (name.StartsWith(Setter, StringComparison.Ordinal))
            _answers[Getter + name[Setter.Length..]] = _ => arguments[^1];
        else if (name.StartsWith(Adder, StringComparison.Ordinal))
            ChangeSubscribers(name[Adder.Length..], Delegate.Combine);
        else if (name.StartsWith(Remover, StringComparison.Ordinal))
            ChangeSubscribers(name[Remover.Length..], Delegate.Remove);

        // Delegate.Remove gives null once the last subscriber has left, and Raise then calls
        // nobody.
        void ChangeSubscribers(string eventName, Func<Delegate?, Delegate?, Delegate?> change) =>
            _subscribers[eventName] = change(_subscribers.GetValueOrDefault(eventName), (Delegate?)arguments[0]);
    }
}
