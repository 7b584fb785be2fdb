namespace Ironwake.Utils;

/// <summary>Stands in where nothing needs disposal.</summary>
public sealed class DummyManagedDisposable : IManagedDisposable
{
    public void DisposeManagedState() { }
}
