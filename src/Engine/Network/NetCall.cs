namespace Ironwake.Engine.Network;

/// <summary>A remote call without arguments.</summary>
public sealed class NetCall
{
    private readonly NetCall<ValueTuple> _call;

    internal NetCall(NetCall<ValueTuple> call) => _call = call;

    public void Send() => _call.Send(default);
}

/// <summary>
/// A remote call. Calls arrive in the order of their sending, each after the changes that its object's variables had
/// by then.
/// </summary>
public sealed class NetCall<T> : INetCall
{
    private readonly NetObject _object;
    private readonly int _number;
    private readonly CallRoute _route;
    private readonly Action<T, ulong> _run;

    internal NetCall(NetObject thing, int number, CallRoute route, Action<T, ulong> run) =>
        (_object, _number, _route, _run) = (thing, number, route, run);

    private bool IsForHost => _route == CallRoute.ToHost;

    /// <summary>Without a session nothing happens.</summary>
    public void Send(T arguments)
    {
        if (_object.Objects is not { } objects)
        {
            if (NetSession.Current is { IsListening: true })
                Log.Error($"[Network] A call is dropped: {_object} is not spawned.");
            return;
        }

        if (IsForHost && objects.IsServer)
        {
            _run(arguments, NetSession.HostId);
            return;
        }

        if (!IsForHost && !objects.IsServer)
        {
            Log.Error($"[Network] A call of {_object} is dropped: only the host can make it.");
            return;
        }

        objects.SendCall(_object, _number, arguments);
        if (_route == CallRoute.ToAll)
            _run(arguments, NetSession.HostId);
    }

    void INetCall.Receive(NetReader record, ulong sender)
    {
        if (IsForHost != _object.Objects!.IsServer)
            throw new NetProtocolException("A call goes the wrong way.");

        T arguments = record.Read<T>();
        record.ExpectEnd();
        _run(arguments, sender);
    }
}
