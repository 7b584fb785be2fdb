namespace Ironwake.Engine.Tests.Network;

/// <summary>
/// One game of several in this process, from outside. A lambda runs inside that game, so every static in it is that
/// game's own. Only the framework's types and enumerations cross, as captured locals and as results: anything else that
/// a lambda captures is null there, and what it writes to a local stays there.
/// </summary>
public sealed class Remote<TDevice> where TDevice : Device, new()
{
    private readonly GameContext _context;
    private readonly object _device;
    private readonly Action _enter;
    private readonly Action _advance;

    internal Remote(GameContext context, QueueNetwork network, string name)
    {
        (_context, Name) = (context, name);
        _device = Activator.CreateInstance(context.Twin(typeof(TDevice)))!;
        (_enter, _advance) = ((Action, Action))context.Run(DeviceLambdas.Loop, _device)!;
        context.Run(DeviceLambdas.Plug(network.Plug(name)), _device);
    }

    /// <summary>Also its identity on the <see cref="QueueNetwork"/>.</summary>
    public string Name { get; }

    /// <summary>Its frames stand still, as in a game that hangs.</summary>
    public bool IsFrozen { get; set; }

    public bool IsClosed { get; private set; }

    public void Do(Action<TDevice> action) => Run(action);

    public T Ask<T>(Func<TDevice, T> question) => (T)GameContext.Carry(Run(question), typeof(T))!;

    /// <summary>Ends the game, and gives the errors that it has logged.</summary>
    public string[] Close()
    {
        if (IsClosed)
            return [];

        IsClosed = true;
        return (string[])Run(DeviceLambdas.Close)!;
    }

    internal string[] TakeErrors() => IsClosed ? [] : (string[])Run(DeviceLambdas.TakeErrors)!;

    internal void Advance()
    {
        if (!IsFrozen && !IsClosed)
            _advance();
    }

    private object? Run(Delegate lambda)
    {
        _enter();
        return _context.Run(lambda, _device);
    }
}

/// <summary>Apart, because a lambda of a generic class has no twin that can be called.</summary>
internal static class DeviceLambdas
{
    public static readonly Func<Device, (Action, Action)> Loop = device => (device.Host.TakeMainThread, device.Host.Advance);

    public static readonly Func<Device, string[]> TakeErrors = device => device.TakeErrors();

    public static readonly Func<Device, string[]> Close = device =>
    {
        device.Dispose();
        return device.TakeErrors();
    };

    public static Action<Device> Plug((Action<int, ulong, byte[]> Tell, Func<(int, ulong, byte[], string?)?> Poll) end) =>
        device => device.Plug(end.Tell, end.Poll);
}
