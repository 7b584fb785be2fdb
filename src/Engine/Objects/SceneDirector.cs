using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine;

/// <summary>Whether a scene takes the place of the loaded ones or joins them.</summary>
public enum SceneLoadMode
{
    /// <summary>Everything but persistent objects goes.</summary>
    Alone,

    /// <summary>The loaded scenes stay.</summary>
    OnTop,

    /// <summary>The loaded scenes stay, and the new one sleeps until <see cref="Scene.IsVisible"/> is set.</summary>
    Hidden,
}

/// <summary>Loads scenes from their recipes, keeps the list of loaded ones and knows the active one.</summary>
public sealed class SceneDirector
{
    private readonly Dictionary<string, Action<Scene>> _recipes = [];
    private readonly List<Scene> _loaded = [];

    internal SceneDirector()
    {
        Persistent = new Scene("Persistent") { IsLoaded = true };
        Active = new Scene("Start") { IsLoaded = true };
        _loaded.Add(Active);
    }

    /// <summary>Raised after a scene's objects have woken.</summary>
    public event Action<Scene>? Loaded;

    /// <summary>The scene that new objects go to.</summary>
    public Scene Active { get; private set; }

    /// <summary>The objects that outlive every scene change.</summary>
    public Scene Persistent { get; }

    /// <summary>The loaded scenes, oldest first, without the persistent objects.</summary>
    public IReadOnlyList<Scene> LoadedScenes => _loaded;

    /// <summary>The names of all scenes that can be loaded.</summary>
    public IEnumerable<string> RegisteredNames => _recipes.Keys;

    /// <summary>Makes a scene known. The recipe adds the scene's root objects.</summary>
    public void Register(string name, Action<Scene> recipe) => _recipes[name] = recipe;

    public bool IsRegistered(string name) => _recipes.ContainsKey(name);

    public Scene? FindLoaded(string name) => _loaded.Find(scene => scene.Name == name);

    /// <summary>Loads a scene on a later turn, never inside the call. A scene loaded alone is also made active.</summary>
    public async Task<Scene> LoadAsync(string name, SceneLoadMode mode = SceneLoadMode.Alone)
    {
        if (!_recipes.TryGetValue(name, out Action<Scene>? recipe))
            throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));

        await Task.Yield();
        return Load(name, recipe, mode);
    }

    /// <summary>Makes a loaded scene the one that new objects go to.</summary>
    public void SetActive(Scene scene)
    {
        if (!_loaded.Contains(scene))
            throw new ArgumentException($"Scene \"{scene.Name}\" is not loaded.", nameof(scene));
        Active = scene;
    }

    /// <summary>Removes a scene with all its objects on a later turn.</summary>
    public async Task UnloadAsync(Scene scene)
    {
        await Task.Yield();
        Unload(scene);
    }

    /// <summary>Lets an object outlive scene changes; it becomes a root.</summary>
    public void Keep(SceneObject sceneObject)
    {
        if (sceneObject.Scene == Persistent)
            return;

        sceneObject.SetParent(null);
        sceneObject.Scene?.RootList.Remove(sceneObject);
        Persistent.RootList.Add(sceneObject);
        sceneObject.EnterScene(Persistent);
    }

    /// <summary>Every root object, persistent ones first.</summary>
    public IEnumerable<SceneObject> AllRoots()
    {
        foreach (SceneObject root in Persistent.Roots)
            yield return root;
        foreach (Scene scene in _loaded)
        {
            foreach (SceneObject root in scene.Roots)
                yield return root;
        }
    }

    /// <summary>The first active object with that tag in any loaded scene.</summary>
    public SceneObject? FindWithTag(string tag)
    {
        foreach (SceneObject root in AllRoots())
        {
            if (FindWithTag(root, tag) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All components of that class or interface in all loaded scenes.</summary>
    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        foreach (SceneObject root in AllRoots())
            root.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Loads a scene alone inside the call. Only safe where none of the game's code is under way.</summary>
    internal Scene LoadNow(string name) => Load(name, _recipes[name], SceneLoadMode.Alone);

    internal void UnloadAll()
    {
        while (_loaded.Count > 0)
            Unload(_loaded[^1]);
        DestroyRoots(Persistent);
    }

    private static SceneObject? FindWithTag(SceneObject at, string tag)
    {
        if (!at.IsActiveInHierarchy)
            return null;
        if (at.Tag == tag)
            return at;

        foreach (SceneObject child in at.Children)
        {
            if (FindWithTag(child, tag) is { } found)
                return found;
        }

        return null;
    }

    private Scene Load(string name, Action<Scene> recipe, SceneLoadMode mode)
    {
        Scene scene = new(name) { IsBuilding = true };
        recipe(scene);
        if (mode == SceneLoadMode.Hidden)
            scene.IsVisible = false;

        if (mode == SceneLoadMode.Alone)
        {
            while (_loaded.Count > 0)
                Unload(_loaded[^1]);
            Active = scene;
            TextureAtlas.Shared.KeepOnlyNextFrame();
        }

        _loaded.Add(scene);
        scene.IsLoaded = true;
        scene.IsBuilding = false;
        SceneObject.Wake(scene.RootList.ToArray());
        Listeners.Tell(Loaded, scene, nameof(Loaded));
        return scene;
    }

    private void Unload(Scene scene)
    {
        if (!_loaded.Remove(scene))
            return;

        DestroyRoots(scene);
        scene.IsLoaded = false;
        if (Active == scene && _loaded.Count > 0)
            Active = _loaded[^1];
    }

    private static void DestroyRoots(Scene scene)
    {
        while (scene.RootList.Count > 0)
            scene.RootList[^1].DestroyNow();
    }
}
