using System.Numerics;
using System.Runtime.CompilerServices;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine;

/// <summary>
/// A named node of a tree that carries components. A new object is dormant: it gets no callbacks until it, or
/// the root above it, is put into a <see cref="Scene"/>. Templates stay dormant for good.
/// </summary>
public sealed partial class SceneObject : IDestroyable
{
    private static int _lastInstanceId;

    private readonly List<SceneObject> _children = [];
    private readonly List<SceneComponent> _components = [];
    private bool _isActive = true;
    private bool _hasUncreatedComponents;

    public SceneObject(string name)
    {
        Name = name;
        Transform = new Transform(this);
    }

    public string Name { get; set; }

    /// <summary>A word by which the object can be found, or nothing.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The number from 0 to 31 that physics queries select by.</summary>
    public int Layer
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(value, LayerMask.LayerCount);
            field = value;
            ReclassifyShapes();
        }
    }

    /// <summary>Different for every object of a run.</summary>
    public int InstanceId { get; } = ++_lastInstanceId;

    public Transform Transform { get; }

    /// <summary>The rectangle that lays the object out, if it belongs to the interface.</summary>
    public RectTransform? RectTransform { get; internal set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The children in hierarchy order, which carries meaning.</summary>
    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<SceneComponent> Components => _components;

    /// <summary>The scene that the object stands in; none for a dormant object.</summary>
    public Scene? Scene { get; private set; }

    public bool IsInScene => Scene is not null;

    /// <summary>The recipe that built this object, if it is the root of a template or of a copy.</summary>
    public Template? Template { get; internal set; }

    public bool IsGone { get; private set; }

    /// <summary>The object's own switch, true also under an inactive parent.</summary>
    public bool IsActive
    {
        get => _isActive;
        set
        {
            if (_isActive == value || IsGone)
                return;
            _isActive = value;
            RefreshActive();
        }
    }

    /// <summary>True while the object and all its ancestors are active and stand in a scene.</summary>
    public bool IsActiveInHierarchy { get; private set; }

    /// <summary>The body that was last added to the object.</summary>
    internal Body? Body
    {
        get;
        set
        {
            field = value;
            ReclassifyShapes();
        }
    }

    /// <summary>The particle system that was last added to the object.</summary>
    internal ParticleSystem? Particles { get; set; }

    /// <summary>A routine has been started on one of the components.</summary>
    internal bool HasHadRoutines { get; set; }

    /// <summary>Counts also those that have been removed since.</summary>
    internal int ShapesAdded { get; set; }

    /// <summary>A component has been created that has a body for a contact callback.</summary>
    internal bool HasContactListeners { get; set; }

    internal List<SceneObject> ChildList => _children;

    internal List<SceneComponent> ComponentList => _components;

    /// <summary>Adds a component. On an active object it is created and enabled inside this call.</summary>
    public T AddComponent<T>(T component) where T : SceneComponent
    {
        if (component.SceneObject is not null)
            throw new InvalidOperationException($"{component} already has an object.");

        component.SceneObject = this;
        component.Transform = Transform;
        _components.Add(component);
        component.OnAttached();
        if (IsActiveInHierarchy)
        {
            component.Create();
            component.RefreshRunning();
        }
        else
        {
            _hasUncreatedComponents = true;
        }

        return component;
    }

    public T AddComponent<T>() where T : SceneComponent, new() => AddComponent(new T());

    /// <summary>Adds a new child at the end.</summary>
    public SceneObject AddChild(string name, Vector2 localPosition = default)
    {
        SceneObject child = new(name);
        child.Transform.LocalPosition = new Vector3(localPosition, 0);
        AddChild(child);
        return child;
    }

    /// <summary>Adds a dormant tree at the end of the children, with its local pose.</summary>
    public void AddChild(SceneObject child) => child.SetParent(this, keepWorldPose: false);

    /// <summary>Moves the object below another one, or to the root of its scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || IsGone)
            return;
        for (SceneObject? above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{Name} can't be moved below itself.");
        }

        Vector3 position = Transform.Position;
        Rotation rotation = Transform.Rotation;
        Vector2 scale = Transform.Scale;

        Scene? scene = parent is null ? Scene : parent.Scene;
        Detach();
        ParticleSystem.ForgetFollowersFrom(Parent);
        ParticleSystem.ForgetFollowersFrom(parent);
        Parent = parent;
        if (parent is not null)
            parent._children.Add(this);
        else
            scene?.RootList.Add(this);
        Transform.SetParent(parent?.Transform);
        RectTransform?.FollowParent();
        ReclassifyShapes();

        if (keepWorldPose)
            RestoreWorldPose(position, rotation, scale);

        if (scene != Scene)
            EnterScene(scene);
        else
            RefreshActive();
    }

    /// <summary>The place among the siblings.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    private List<SceneObject>? Siblings => Parent?._children ?? Scene?.RootList;

    /// <summary>Builds another object of the same template, dormant, as the recipe makes it.</summary>
    public SceneObject Duplicate() =>
        Template?.Build() ?? throw new InvalidOperationException($"{Name} was not built from a template.");

    /// <summary>
    /// Removes the object and all below it. From this call on they count as missing and no longer run; they leave
    /// the hierarchy at the end of the frame.
    /// </summary>
    public void Destroy()
    {
        if (IsGone)
            return;
        if (!IsInScene)
        {
            DestroyNow();
            return;
        }

        MarkDestroyed();
        RefreshActive();
        GameHost.Current.BuryLater(this);
    }

    /// <summary>Removes the object and all below it from the hierarchy inside this call.</summary>
    public void DestroyNow()
    {
        MarkDestroyed();
        RefreshActive();
        Bury();
    }

    public override string ToString() => Name;

    internal void RemoveComponent(SceneComponent component)
    {
        if (component.IsGone)
            return;
        component.IsGone = true;
        component.RefreshRunning();
        _components.Remove(component);
        if (component == Body)
            Body = null;
        component.TellGone();
    }

    /// <summary>Takes a destroyed tree out of its scene and tells its components.</summary>
    internal void Bury()
    {
        Detach();
        Parent = null;
        Transform.LeaveParent();
        TellDestroyed();
    }

    internal void EnterScene(Scene? scene)
    {
        SetScene(scene);
        RefreshActive();
    }

    internal void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (SceneObject child in _children)
            child.SetScene(scene);
    }

    /// <summary>
    /// Works out anew which objects of the tree are active, then calls their components: all are created before
    /// the first is enabled.
    /// </summary>
    internal void RefreshActive()
    {
        bool isActive = ShouldBeActive();
        if (isActive == IsActiveInHierarchy)
            return;

        if (SetActiveInHierarchy(isActive))
            CreateComponents();
        RefreshComponents();
    }

    /// <summary>Wakes the roots of a new scene: all their components are created before the first is enabled.</summary>
    internal static void Wake(SceneObject[] roots)
    {
        foreach (SceneObject root in roots)
        {
            if (root.ShouldBeActive())
                root.SetActiveInHierarchy(true);
        }

        foreach (SceneObject root in roots)
            root.CreateComponents();
        foreach (SceneObject root in roots)
            root.RefreshComponents();
    }

    private bool ShouldBeActive() =>
        _isActive && !IsGone && Scene is { IsBuilding: false } && Parent is null or { IsActiveInHierarchy: true };

    /// <summary>Answers whether an object has changed whose components are not all created.</summary>
    private bool SetActiveInHierarchy(bool isActive)
    {
        IsActiveInHierarchy = isActive;
        if (!isActive && HasHadRoutines)
            GameHost.Current.Timers.StopRoutines(this);

        bool hasUncreated = _hasUncreatedComponents;
        foreach (SceneObject child in _children)
        {
            bool isChildActive = child.ShouldBeActive();
            if (isChildActive != child.IsActiveInHierarchy)
                hasUncreated |= child.SetActiveInHierarchy(isChildActive);
        }

        return hasUncreated;
    }

    private void CreateComponents()
    {
        if (!IsActiveInHierarchy)
            return;
        Visit(_components, static component => component.Create());
        _hasUncreatedComponents = false;
        Visit(_children, static child => child.CreateComponents());
    }

    private void RefreshComponents()
    {
        Visit(_components, static component => component.RefreshRunning());
        Visit(_children, static child => child.RefreshComponents());
    }

    private void MarkDestroyed()
    {
        IsGone = true;
        foreach (SceneComponent component in _components)
            component.IsGone = true;
        foreach (SceneObject child in _children)
            child.MarkDestroyed();
    }

    private void TellDestroyed()
    {
        Scene = null;
        Visit(_components, static component => component.TellGone());
        Visit(_children, static child => child.TellDestroyed());
    }

    /// <summary>Callbacks may add, move and remove things. Then it begins anew, so a second visit must do nothing.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Visit<T>(List<T> things, Action<T> visit) where T : class
    {
        for (int i = 0; i < things.Count; i++)
        {
            T thing = things[i];
            visit(thing);
            if (i >= things.Count || things[i] != thing)
                i = -1;
        }
    }

    /// <summary>Tells the running shapes of the tree that their layer or their body may be another.</summary>
    private void ReclassifyShapes()
    {
        if (!IsActiveInHierarchy)
            return;
        for (Shape? shape = Transform.FirstShape; shape is not null; shape = shape.NextShape)
            shape.Reclassify();
        foreach (SceneObject child in _children)
            child.ReclassifyShapes();
    }

    private void Detach() => Siblings?.Remove(this);

    private void RestoreWorldPose(Vector3 position, Rotation rotation, Vector2 scale)
    {
        Vector2 above = Parent?.Transform.Scale ?? Vector2.One;
        Transform.LocalScale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Transform.LocalScale.Z);
        Transform.Rotation = rotation;
        Transform.Position = position;
    }

    private static float Divide(float value, float by) => by == 0 ? value : value / by;
}
