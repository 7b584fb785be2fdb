using Ironwake.Buildables;
using Ironwake.Utils;

namespace Ironwake.Targets;

/// <summary>Knows a target.</summary>
public interface ITargetProvider
{
    ITarget? Target { get; }
}

/// <summary>Knows a target and tells when it is another.</summary>
public abstract class BroadcastingTargetProvider : ITargetProvider, IManagedDisposable
{
    public event EventHandler? TargetChanged;

    public ITarget? Target
    {
        get;
        protected set
        {
            if (field == value)
                return;
            field = value;
            TargetChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public abstract void DisposeManagedState();
}

/// <summary>Knows one target for good.</summary>
public sealed class StaticTargetProvider(ITarget target) : ITargetProvider
{
    public ITarget? Target { get; } = target;
}
