namespace Ironwake.Utils.DataStructures;

/// <summary>Carries a result out of code that can't return it.</summary>
public sealed class Container<T>
{
    public T? Value { get; set; }
}
