namespace Ironwake.Engine;

/// <summary>
/// A recipe for an object tree. It runs once for the template's own tree, which is live data but never stands in
/// a scene, and again for every copy, so that nothing is ever shared between copies.
/// </summary>
public sealed class Template(string address, Func<SceneObject> recipe)
{
    private SceneObject? _root;

    /// <summary>The address by which the template is known.</summary>
    public string Address { get; } = address;

    /// <summary>The template's own tree, built when it is first asked for. It is dormant and must stay so.</summary>
    public SceneObject Root => _root ??= Build();

    /// <summary>Whether that is the template's own tree, which may never stand in a scene.</summary>
    public bool IsOwnTree(SceneObject root) => _root == root;

    /// <summary>Runs the recipe: a new dormant tree.</summary>
    public SceneObject Build()
    {
        SceneObject root = recipe();
        root.Template = this;
        return root;
    }

    /// <summary>
    /// Puts a copy into a scene, by default the active one. Its components are created before the call returns, if
    /// the recipe leaves it active.
    /// </summary>
    public SceneObject Instantiate(Scene? scene = null)
    {
        SceneObject copy = Build();
        (scene ?? GameHost.Current.Scenes.Active).Add(copy);
        return copy;
    }

    /// <summary>Puts a copy below a parent, with the local pose that the recipe gives it.</summary>
    public SceneObject Instantiate(SceneObject parent)
    {
        SceneObject copy = Build();
        parent.AddChild(copy);
        return copy;
    }
}
