using Ironwake.Utils;

namespace Ironwake.Gauntlet;

/// <summary>An opponent that is made only when the boss is revealed, and never once the battle is over.</summary>
public sealed class GauntletDeferredAi(Func<IManagedDisposable> createAi) : IManagedDisposable
{
    private IManagedDisposable? _inner;
    private bool _isDisposed;

    public bool HasStarted { get; private set; }

    public void Start()
    {
        if (_isDisposed || HasStarted)
            return;

        HasStarted = true;
        _inner = createAi();
    }

    public void DisposeManagedState()
    {
        _isDisposed = true;
        _inner?.DisposeManagedState();
        _inner = null;
    }
}
