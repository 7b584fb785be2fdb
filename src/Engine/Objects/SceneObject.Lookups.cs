namespace Ironwake.Engine;

// Look-ups take a class or an interface and answer in hierarchy order: an object, then all below its first child,
// and so on. Destroyed things are never found.
public sealed partial class SceneObject
{
    public T? GetComponent<T>() where T : class
    {
        foreach (SceneComponent component in _components)
        {
            if (component is T found && !component.IsGone)
                return found;
        }

        return null;
    }

    /// <summary>The component, or an exception that names what is missing where.</summary>
    public T GetRequiredComponent<T>() where T : class =>
        GetComponent<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");

    public List<T> GetComponents<T>() where T : class
    {
        List<T> found = [];
        AddComponentsTo(found);
        return found;
    }

    /// <summary>The first component on the object itself or below it.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (IsHidden(includeInactive))
            return null;
        if (GetComponent<T>() is { } own)
            return own;

        foreach (SceneObject child in _children)
        {
            if (child.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first one on the object itself or below it, active or not, or an exception that names what is missing where.</summary>
    public T GetRequiredComponentInChildren<T>() where T : class =>
        GetComponentInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"{Path} holds no {typeof(T).Name}.");

    /// <summary>All components on the object itself and below it.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>The same into the caller's list, which isn't cleared.</summary>
    public void GetComponentsInChildren<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (IsHidden(includeInactive))
            return;

        AddComponentsTo(found);
        foreach (SceneObject child in _children)
            child.GetComponentsInChildren(found, includeInactive);
    }

    /// <summary>The first component on the object itself or the nearest ancestor that has one.</summary>
    public T? GetComponentInParents<T>(bool includeInactive = false) where T : class
    {
        for (SceneObject? at = this; at is not null; at = at.Parent)
        {
            if (!at.IsHidden(includeInactive) && at.GetComponent<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>A direct child by name, or a deeper one by a path such as "Canvas/FillableImage".</summary>
    public SceneObject? FindChild(string path)
    {
        SceneObject? at = this;
        foreach (Range part in path.AsSpan().Split('/'))
        {
            at = at.FindDirectChild(path.AsSpan()[part]);
            if (at is null)
                return null;
        }

        return at;
    }

    /// <summary>The child, or an exception that names what is missing where.</summary>
    public SceneObject GetChild(string path) =>
        FindChild(path) ?? throw new InvalidOperationException($"{Path} has no child \"{path}\".");

    /// <summary>The first object of that name among this one and all below it, inactive ones included.</summary>
    public SceneObject? FindDescendant(string name)
    {
        if (IsGone)
            return null;
        if (Name == name)
            return this;

        foreach (SceneObject child in _children)
        {
            if (child.FindDescendant(name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The names from the root down to this object, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    private SceneObject? FindDirectChild(ReadOnlySpan<char> name)
    {
        foreach (SceneObject child in _children)
        {
            if (!child.IsGone && name.SequenceEqual(child.Name))
                return child;
        }

        return null;
    }

    private void AddComponentsTo<T>(List<T> found) where T : class
    {
        foreach (SceneComponent component in _components)
        {
            if (component is T match && !component.IsGone)
                found.Add(match);
        }
    }

    // A dormant tree has no active hierarchy, so there the own switches decide.
    private bool IsHidden(bool includeInactive) =>
        IsGone || !includeInactive && !(IsInScene ? IsActiveInHierarchy : IsActive);
}
