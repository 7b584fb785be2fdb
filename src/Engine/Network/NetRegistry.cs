namespace Ironwake.Engine.Network;

/// <summary>
/// The variables and calls of one network object. A value may be a flag, a number, a vector, a text, an enumeration, an
/// <see cref="INetValue{TSelf}"/>, or an array, tuple or record of these.
/// </summary>
public sealed class NetRegistry
{
    private readonly NetObject _object;

    internal NetRegistry(NetObject thing) => _object = thing;

    internal List<NetVar> Variables { get; } = [];

    internal List<INetCall> Calls { get; } = [];

    /// <summary>Variables that hold their own value.</summary>
    public void Add(params ReadOnlySpan<NetVar> variables)
    {
        foreach (NetVar variable in variables)
        {
            variable.Object = _object;
            Variables.Add(variable);
        }
    }

    /// <summary>A value that lives elsewhere in the game.</summary>
    /// <param name="read">Asked on the host at the spawn, in every tick, and before each call of the object.</param>
    /// <param name="apply">Runs on a guest after the spawn, and after each change.</param>
    public NetVar<T> Poll<T>(Func<T> read, Action<T>? apply = null)
    {
        NetVar<T> variable = new(read, apply);
        Add(variable);
        return variable;
    }

    /// <summary>
    /// A call that runs on the host, with the client id of the sender, whose right to it is for the listener to check. The
    /// host's own runs inside the send.
    /// </summary>
    public NetCall<T> ToHost<T>(Action<T, ulong> run) => AddCall(CallRoute.ToHost, run);

    public NetCall ToHost(Action<ulong> run) => new(ToHost<ValueTuple>((_, sender) => run(sender)));

    /// <summary>A call of the host that runs on the guests only.</summary>
    public NetCall<T> ToGuests<T>(Action<T> run) => AddCall<T>(CallRoute.ToGuests, (arguments, _) => run(arguments));

    public NetCall ToGuests(Action run) => new(ToGuests<ValueTuple>(_ => run()));

    /// <summary>A call of the host that runs on the guests, and on the host itself inside the send.</summary>
    public NetCall<T> ToAll<T>(Action<T> run) => AddCall<T>(CallRoute.ToAll, (arguments, _) => run(arguments));

    public NetCall ToAll(Action run) => new(ToAll<ValueTuple>(_ => run()));

    private NetCall<T> AddCall<T>(CallRoute route, Action<T, ulong> run)
    {
        NetCall<T> call = new(_object, Calls.Count, route, run);
        Calls.Add(call);
        return call;
    }
}
