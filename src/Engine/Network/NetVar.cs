namespace Ironwake.Engine.Network;

/// <summary>
/// A value that the host writes and every device reads. Each tick sends it if it differs from what was sent last, so what
/// happens and is over within a tick needs a call.
/// </summary>
public abstract class NetVar
{
    private protected NetVar() { }

    internal NetObject? Object { get; set; }

    /// <summary>Makes the present value the one to be sent, and tells whether it is a new one.</summary>
    internal abstract bool TakeChange();

    internal abstract void Write(NetWriter record);

    /// <summary>Call it once for each change that was taken.</summary>
    internal abstract void WriteChange(NetWriter record);

    internal abstract void ReadFirst(NetReader record);

    /// <summary>Tells whether the value has changed.</summary>
    internal abstract bool ReadChange(NetReader record);

    internal abstract void Apply();

    internal abstract void TellChange();
}

/// <inheritdoc/>
public sealed class NetVar<T> : NetVar
{
    private readonly Func<T>? _read;
    private readonly Action<T>? _apply;
    private T _value = default!;
    private T _sent = default!;
    private T _sentBefore = default!;
    private T _before = default!;

    public NetVar() { }

    internal NetVar(Func<T> read, Action<T>? apply) => (_read, _apply) = (read, apply);

    /// <summary>The old and the new value, on every device. The value that comes with the spawn is no change.</summary>
    public event Action<T, T>? Changed;

    /// <summary>Which values may arrive. A peer that sends another is disconnected, and the value is never seen.</summary>
    public Predicate<T>? CanBe { get; init; }

    public T Value
    {
        get => _value;
        set
        {
            if (Object is { Objects.IsServer: false })
                Log.Error($"[Network] A variable of {Object} is not this device's to write.");
            else if (Set(value))
                Changed?.Invoke(_before, value);
        }
    }

    internal override bool TakeChange()
    {
        try
        {
            if (_read is not null)
                _value = _read();
        }
        catch (Exception exception)
        {
            LogFailure(exception);
        }

        bool hasChanged = !EqualityComparer<T>.Default.Equals(_value, _sent);
        (_sentBefore, _sent) = (_sent, _value);
        return hasChanged;
    }

    internal override void Write(NetWriter record) => record.Write(_sent);

    internal override void WriteChange(NetWriter record)
    {
        if (_sentBefore is INetSteps<T>)
            ((INetSteps<T>)_sentBefore).WriteStepTo(_sent, record);
        else
            Write(record);
    }

    internal override void ReadFirst(NetReader record) => _value = _sent = Check(record.Read<T>());

    internal override bool ReadChange(NetReader record) =>
        Set(Check(_value is INetSteps<T> ? ((INetSteps<T>)_value).ReadStep(record) : record.Read<T>()));

    internal override void Apply() => Tell(isChange: false);

    internal override void TellChange() => Tell(isChange: true);

    private T Check(T arrived) => CanBe?.Invoke(arrived) != false
        ? arrived
        : throw new NetProtocolException($"A variable of {Object} can't have that value.");

    private bool Set(T next)
    {
        if (EqualityComparer<T>.Default.Equals(_value, next))
            return false;
        (_before, _value) = (_value, next);
        return true;
    }

    private void Tell(bool isChange)
    {
        try
        {
            _apply?.Invoke(_value);
            if (isChange)
                Changed?.Invoke(_before, _value);
        }
        catch (Exception exception) when (exception is not NetProtocolException)
        {
            LogFailure(exception);
        }
    }

    private void LogFailure(Exception exception) => Log.Exception(exception, $"[Network] A variable of {Object}");
}
