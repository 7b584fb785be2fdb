namespace Ironwake.Engine;

/// <summary>Raises the engine's events. A listener that fails is logged and stops neither the others nor the engine.</summary>
internal static class Listeners
{
    public static void Tell(Action? listeners, string name)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
            Call(static call => call(), listener, name);
    }

    public static void Tell<T>(Action<T>? listeners, T news, string name)
    {
        foreach (Action<T> listener in Delegate.EnumerateInvocationList(listeners))
            Call(listener, news, name);
    }

    public static void Call<T>(Action<T> listener, T news, string name)
    {
        try
        {
            listener(news);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, news is SceneComponent ? $"{news}, {name}" : name);
        }
    }
}
