namespace Ironwake.Scenes.Test.Utilities;

/// <summary>
/// Makes objects of any interface, for what a scene does not care about. Unless it is told otherwise, a member answers
/// what was last set, a stand-in of its own if its type is an interface, and else nothing, zero or false.
/// <code>
/// ITarget target = StandIn.For&lt;ITarget&gt;().Answer(t => t.Faction, Faction.Reds).Compute(t => t.Position, _ => Where());
/// target.Raise(nameof(ITarget.Destroyed), new DestroyedEventArgs(target));
/// </code>
/// </summary>
internal static class StandIn
{
    public static T For<T>() where T : class => (T)StandInProxy.Create(typeof(T));

    /// <summary>From now on the member answers this, whatever its arguments are.</summary>
    public static T Answer<T, TResult>(this T standIn, Func<T, TResult> member, TResult value) where T : class
    {
        object? answer = value;
        ProxyOf(standIn).Teach(() => member(standIn), _ => answer);
        return standIn;
    }

    /// <summary>From now on the member answers what the callback makes of the arguments of each call.</summary>
    public static T Compute<T, TResult>(this T standIn, Func<T, TResult> member, Func<object?[], TResult> answer) where T : class
    {
        ProxyOf(standIn).Teach(() => member(standIn), arguments => answer(arguments));
        return standIn;
    }

    /// <summary>Calls everyone who has subscribed to the event, with the stand-in as the sender.</summary>
    public static void Raise(this object standIn, string eventName, EventArgs? args = null) =>
        ProxyOf(standIn).Raise(eventName, args ?? EventArgs.Empty);

    public static bool Is(object? candidate) => candidate is StandInProxy;

    private static StandInProxy ProxyOf(object standIn) =>
        standIn as StandInProxy ?? throw new ArgumentException($"{standIn} is no stand-in.", nameof(standIn));
}
