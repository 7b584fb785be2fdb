namespace Ironwake.Engine.Interface;

/// <summary>Finds who listens to a pointer event and calls it.</summary>
internal static class PointerDelivery
{
    /// <summary>The object itself or its nearest ancestor with a running component that listens.</summary>
    public static SceneObject? FindListener<T>(SceneObject? from) where T : class, IPointerListener
    {
        for (SceneObject? at = from; at is not null; at = at.Parent)
        {
            List<SceneComponent> components = at.ComponentList;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is T && components[i].IsRunning)
                    return at;
            }
        }

        return null;
    }

    /// <summary>Calls every component of an object that listens, as a rule only running ones. A fault in one stops no other.</summary>
    public static void Send<T>(
        SceneObject? receiver, PointerEvent pointer, Action<T, PointerEvent> call, bool includeIdle = false)
        where T : class, IPointerListener
    {
        if (receiver is null)
            return;

        // A listener may add or remove components.
        List<SceneComponent> components = receiver.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            SceneComponent component = components[i];
            if (component is not T listener || !component.IsRunning && !includeIdle)
                continue;

            try
            {
                call(listener, pointer);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{component}, {typeof(T).Name}");
            }
        }
    }
}
