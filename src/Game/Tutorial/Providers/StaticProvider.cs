namespace Ironwake.Tutorial.Providers;

/// <summary>For what is there from the beginning.</summary>
public sealed class StaticProvider<T>(T? item) : IItemProvider<T> where T : class
{
    public T? FindItem() => item;
}
