namespace Ironwake.Engine.Assets;

public enum AssetStatus
{
    Loading,
    Succeeded,
    Failed,
}

/// <summary>One load of an asset. It ends on a later turn, never inside the call that began it.</summary>
public sealed class AssetHandle<T> where T : class
{
    private readonly TaskCompletionSource<AssetHandle<T>> _end = new();

    internal AssetHandle(string address) => Address = address;

    /// <summary>Raised once, when the load has ended either way.</summary>
    public event Action<AssetHandle<T>>? Completed;

    public string Address { get; }

    public AssetStatus Status { get; private set; }

    /// <summary>False once the handle has been released.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>The asset, if the load has succeeded.</summary>
    public T? Result { get; private set; }

    /// <summary>Why the load failed.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Ends with the load, also with a failed one; <see cref="Status"/> tells which it was.</summary>
    public Task<AssetHandle<T>> End => _end.Task;

    /// <summary>Says that this holder no longer needs the asset.</summary>
    public void Release()
    {
        IsValid = false;
        Result = null;
    }

    internal void Finish(Func<T> load)
    {
        try
        {
            Result = load();
            Status = AssetStatus.Succeeded;
        }
        catch (Exception exception)
        {
            Error = exception;
            Status = AssetStatus.Failed;
        }

        Listeners.Tell(Completed, this, Address);
        _end.SetResult(this);
    }
}
