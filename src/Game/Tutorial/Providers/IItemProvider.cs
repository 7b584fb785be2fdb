namespace Ironwake.Tutorial.Providers;

/// <summary>Finds a step's thing when the step starts. Most of them don't exist yet when the script is written.</summary>
public interface IItemProvider<out T> where T : class
{
    T? FindItem();
}
