namespace Ironwake.PvP.Infrastructure;

/// <summary>Disposes its members in the order of their adding, and can then be filled again.</summary>
public sealed class DisposableGroup : IDisposable
{
    private readonly List<IDisposable> _disposables = [];

    public void Add(IDisposable disposable) => _disposables.Add(disposable);

    public void Dispose()
    {
        _disposables.ForEach(disposable => disposable.Dispose());
        _disposables.Clear();
    }
}
