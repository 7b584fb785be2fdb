using Ironwake.Utils;
using Ironwake.Utils.Threading;

namespace Ironwake.AI;

/// <summary>A deferrer whose waiting actions are dropped with it.</summary>
internal sealed class StoppableDeferrer(IDeferrer deferrer) : IDeferrer, IManagedDisposable
{
    private bool _isStopped;

    public void Defer(Action action, float delayInS) => deferrer.Defer(
        () =>
        {
            if (!_isStopped)
                action();
        },
        delayInS);

    public void DisposeManagedState() => _isStopped = true;
}
