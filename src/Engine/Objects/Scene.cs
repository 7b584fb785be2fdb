namespace Ironwake.Engine;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Whether any root object is active. Setting it shows or hides them all.</summary>
    public bool IsVisible
    {
        get => RootList.Exists(static root => root.IsActive);
        set
        {
            foreach (SceneObject root in RootList.ToArray())
                root.IsActive = value;
        }
    }

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>While a scene is built, its objects stay inactive; they all wake together at the end.</summary>
    internal bool IsBuilding { get; set; }

    /// <summary>Puts a dormant tree into the scene and wakes it, inside this call.</summary>
    public void Add(SceneObject root)
    {
        if (root.IsInScene || root.Parent is not null)
            throw new InvalidOperationException($"{root.Path} already has its place.");
        if (root.Template?.IsOwnTree(root) == true)
            throw new InvalidOperationException($"{root.Name} is a template; put a copy of it into the scene.");

        RootList.Add(root);
        root.EnterScene(this);
    }

    /// <summary>Adds a new, empty root object.</summary>
    public SceneObject Create(string name)
    {
        SceneObject created = new(name);
        Add(created);
        return created;
    }

    /// <summary>The first component of that class or interface in hierarchy order.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (SceneObject root in RootList)
        {
            if (root.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        foreach (SceneObject root in RootList)
            root.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>The first object of that name, inactive ones included.</summary>
    public SceneObject? FindObject(string name)
    {
        foreach (SceneObject root in RootList)
        {
            if (root.FindDescendant(name) is { } found)
                return found;
        }

        return null;
    }

    public override string ToString() => Name;
}
