namespace Ironwake.Utils;

/// <summary>Something that listens to objects that live longer than itself.</summary>
public interface IManagedDisposable
{
    /// <summary>The owner's last call: unsubscribe from everything and let go of what is held.</summary>
    void DisposeManagedState();
}

/// <summary>Stands in where nothing needs disposal.</summary>
public sealed class DummyManagedDisposable : IManagedDisposable
{
    public void DisposeManagedState() { }
}
