using Ironwake.Engine.Physics;

namespace Ironwake.Engine;

/// <summary>
/// A piece of behaviour on a scene object. An inactive object or a disabled component gets none of the running
/// callbacks (first frame, step, frame, late frame, show, contacts); its methods and look-ups work all the same.
/// </summary>
public abstract class SceneComponent : IDestroyable
{
    internal CallbackPlaces Places;

    private bool _isEnabled = true;

    /// <summary>The object that carries the component.</summary>
    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform { get; internal set; } = null!;

    public bool IsGone { get; internal set; }

    /// <summary>The component's own switch, whatever its object does.</summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            RefreshRunning();
        }
    }

    /// <summary>True while the component is enabled on an object that is active in the scene.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>
    /// Set by a component that has nothing to do for now: it gets no step, frame, late frame or show calls, and costs
    /// nothing. When it wakes, its calls come after all others, from the next pass on.
    /// </summary>
    protected internal bool IsResting
    {
        get;
        protected set
        {
            if (field == value)
                return;
            field = value;
            if (!IsRunning)
                return;

            if (value)
                GameHost.Current.Callbacks.Rest(this);
            else
                GameHost.Current.Callbacks.Wake(this);
        }
    }

    /// <summary>Known once the component has been created.</summary>
    internal CallbackTraits Traits { get; private set; }

    internal bool IsCreated { get; private set; }

    internal bool HadFirstFrame { get; set; }

    /// <summary>Runs once, when the object first becomes active in a scene. A template never gets it.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Runs whenever the component begins to run. Every component of the tree has been created by then.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Runs once, before the component's first step or frame.</summary>
    protected internal virtual void OnFirstFrame() { }

    /// <summary>Runs in each physics step, before bodies move.</summary>
    protected internal virtual void OnStep() { }

    /// <summary>Runs in each frame, after the physics steps.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>Runs in each frame after routines, animators and tweens.</summary>
    protected internal virtual void OnLateFrame() { }

    /// <summary>
    /// Runs in each frame after the late calls, but never in a host that nobody draws. It is for what only eyes see:
    /// it changes nothing that the game reads, and draws none of the game's random numbers.
    /// </summary>
    protected internal virtual void OnShow() { }

    /// <summary>Runs whenever the component stops running, also when it or its object is destroyed.</summary>
    protected internal virtual void OnDisabled() { }

    /// <summary>Runs once when the component goes, if it was ever created.</summary>
    protected internal virtual void OnGone() { }

    /// <summary>
    /// Another object has begun to overlap a shape on this one, with <paramref name="other"/>. Further shapes of
    /// the two that overlap are not reported.
    /// </summary>
    protected internal virtual void OnContactEnter(Shape other) { }

    /// <summary>
    /// An object whose shape began to overlap has left with its last one, was disabled or went. A component that
    /// has stopped running hears it too, so that it can let go.
    /// </summary>
    protected internal virtual void OnContactExit(Shape other) { }

    /// <summary>The application was paused (its window minimised) or goes on.</summary>
    protected internal virtual void OnApplicationPause(bool isPaused) { }

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    /// <summary>
    /// Starts a timed routine. Its first part runs inside this call. It ends for good when the object is
    /// deactivated or destroyed.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => GameHost.Current.Timers.StartRoutine(this, steps);

    public void StopRoutines() => GameHost.Current.Timers.StopRoutines(this);

    /// <summary>
    /// Calls <paramref name="action"/> later, also while the object is inactive, unless it has been destroyed.
    /// </summary>
    public DelayedCall CallAfter(float seconds, Action action, TimeBase timeBase = TimeBase.Game) =>
        GameHost.Current.Timers.CallAfter(this, seconds, action, timeBase);

    /// <summary>Takes the component off its object for good; the object stays.</summary>
    public void Remove() => SceneObject.RemoveComponent(this);

    public override string ToString() => $"{GetType().Name} on {SceneObject?.Name}";

    /// <summary>
    /// Enters the engine system that works on this kind of component (drawing, physics) when it begins to run. Game
    /// code can't override it, so no forgotten base call keeps a component out.
    /// </summary>
    internal virtual void JoinSystem(GameHost host) { }

    internal virtual void LeaveSystem(GameHost host) { }

    /// <summary>Runs when the component gets its object, also in a dormant tree.</summary>
    internal virtual void OnAttached() { }

    internal void Create()
    {
        if (IsCreated || IsGone)
            return;
        IsCreated = true;
        Traits = CallbackTraits.Of(GetType());
        SceneObject.HasContactListeners |= Traits.Has(Callback.ContactEnter) || Traits.Has(Callback.ContactExit);
        CallIfAny(Callback.Created);
    }

    /// <summary>Only once, though a destroyed object's scene may go in the same frame.</summary>
    internal void TellGone()
    {
        if (!IsCreated)
            return;
        IsCreated = false;
        CallIfAny(Callback.Gone);
    }

    /// <summary>Brings <see cref="IsRunning"/> in line with the switches of the component and its object.</summary>
    internal void RefreshRunning()
    {
        bool shouldRun = IsCreated && _isEnabled && !IsGone && SceneObject.IsActiveInHierarchy;
        if (shouldRun == IsRunning)
            return;

        IsRunning = shouldRun;
        GameHost host = GameHost.Current;
        if (shouldRun)
        {
            host.Callbacks.Add(this);
            JoinSystem(host);
            CallIfAny(Callback.Enabled);
        }
        else
        {
            host.Callbacks.Remove(this);
            LeaveSystem(host);
            CallIfAny(Callback.Disabled);
        }
    }

    /// <summary>Runs a callback. An exception is logged and stops nothing else.</summary>
    /// <param name="other">The shape of a contact.</param>
    internal void Call(Callback callback, Shape? other = null)
    {
        try
        {
            switch (callback)
            {
                case Callback.FirstFrame:
                    HadFirstFrame = true;
                    OnFirstFrame();
                    break;
                case Callback.Step: OnStep(); break;
                case Callback.Frame: OnFrame(); break;
                case Callback.LateFrame: OnLateFrame(); break;
                case Callback.Show: OnShow(); break;
                case Callback.ApplicationPause: OnApplicationPause(GameHost.Current.IsPaused); break;
                case Callback.Created: OnCreated(); break;
                case Callback.Enabled: OnEnabled(); break;
                case Callback.Disabled: OnDisabled(); break;
                case Callback.Gone: OnGone(); break;
                case Callback.ContactEnter: OnContactEnter(other!); break;
                case Callback.ContactExit: OnContactExit(other!); break;
                default: throw new ArgumentOutOfRangeException(nameof(callback));
            }
        }
        catch (Exception exception)
        {
            LogFailure(exception, callback);
        }
    }

    private void CallIfAny(Callback callback)
    {
        if (Traits.Has(callback))
            Call(callback);
    }

    private void LogFailure(Exception exception, Callback callback) => Log.Exception(exception, $"{this}, On{callback}");
}
