using System.Runtime.InteropServices;

namespace Ironwake.Engine;

/// <summary>Where a running component stands in each list of the <see cref="CallbackRegister"/>; -1 where it doesn't.</summary>
internal struct CallbackSlots()
{
    public int FirstFrame = -1;
    public int Step = -1;
    public int Frame = -1;
    public int LateFrame = -1;
    public int Show = -1;
    public int ApplicationPause = -1;
}

/// <summary>The running components by callback, in the order in which they began to run.</summary>
/// <param name="isDrawn">If not, nobody gets show calls.</param>
internal sealed class CallbackRegister(bool isDrawn)
{
    private readonly CallbackList _firstFrame = new(static component => ref component.Slots.FirstFrame);
    private readonly CallbackList _step = new(static component => ref component.Slots.Step);
    private readonly CallbackList _frame = new(static component => ref component.Slots.Frame);
    private readonly CallbackList _lateFrame = new(static component => ref component.Slots.LateFrame);
    private readonly CallbackList _show = new(static component => ref component.Slots.Show);
    private readonly CallbackList _applicationPause = new(static component => ref component.Slots.ApplicationPause);

    public void Add(SceneComponent component)
    {
        Callbacks callbacks = CallbackTraits.Of(component);
        if (!component.HadFirstFrame)
        {
            if ((callbacks & Callbacks.FirstFrame) != 0)
                _firstFrame.Add(component);
            else
                component.HadFirstFrame = true;
        }

        if ((callbacks & Callbacks.ApplicationPause) != 0)
            _applicationPause.Add(component);
        if (!component.IsResting)
            Wake(component);
    }

    public void Remove(SceneComponent component)
    {
        _firstFrame.Remove(component);
        _applicationPause.Remove(component);
        Rest(component);
    }

    /// <summary>Begins the calls that come again and again.</summary>
    public void Wake(SceneComponent component)
    {
        Callbacks callbacks = CallbackTraits.Of(component);
        if ((callbacks & Callbacks.Step) != 0)
            _step.Add(component);
        if ((callbacks & Callbacks.Frame) != 0)
            _frame.Add(component);
        if ((callbacks & Callbacks.LateFrame) != 0)
            _lateFrame.Add(component);
        if (isDrawn && (callbacks & Callbacks.Show) != 0)
            _show.Add(component);
    }

    public void Rest(SceneComponent component)
    {
        _step.Remove(component);
        _frame.Remove(component);
        _lateFrame.Remove(component);
        _show.Remove(component);
    }

    /// <summary>Gives their first-frame call to those that still wait for it and were there when the pass began.</summary>
    public void RunFirstFrames() => _firstFrame.RunOnce(
        static component =>
        {
            component.HadFirstFrame = true;
            component.OnFirstFrame();
        },
        nameof(SceneComponent.OnFirstFrame));

    public void RunSteps() => _step.Run(static component => component.OnStep(), nameof(SceneComponent.OnStep));

    public void RunFrames() => _frame.Run(static component => component.OnFrame(), nameof(SceneComponent.OnFrame));

    public void RunLateFrames() =>
        _lateFrame.Run(static component => component.OnLateFrame(), nameof(SceneComponent.OnLateFrame));

    public void RunShows() => _show.Run(static component => component.OnShow(), nameof(SceneComponent.OnShow));

    public void RunApplicationPause(bool isPaused) => _applicationPause.Run(
        isPaused ? static component => component.OnApplicationPause(true) : static component => component.OnApplicationPause(false),
        nameof(SceneComponent.OnApplicationPause));
}

/// <summary>
/// Components in order, with removal while a pass runs: a removed one leaves a hole, and holes are closed when there are
/// many. What is added during a pass waits for the next one.
/// </summary>
internal sealed class CallbackList(CallbackList.SlotOf slotOf)
{
    private const int ComponentsToAHole = 8;

    private readonly List<SceneComponent?> _components = [];
    private int _holes;
    private int _passes;

    public delegate ref int SlotOf(SceneComponent component);

    public void Add(SceneComponent component)
    {
        // Here too, for a list that is never run.
        CloseHoles();
        slotOf(component) = _components.Count;
        _components.Add(component);
    }

    public void Remove(SceneComponent component)
    {
        ref int slot = ref slotOf(component);
        if (slot < 0)
            return;

        _components[slot] = null;
        slot = -1;
        _holes++;
    }

    /// <summary>Calls every component that has had its first frame.</summary>
    public void Run(Action<SceneComponent> call, string name)
    {
        int count = BeginPass();
        for (int i = 0; i < count; i++)
        {
            if (_components[i] is { HadFirstFrame: true } component)
                component.Guard(call, name);
        }

        _passes--;
    }

    /// <summary>Calls every component and takes it out of the list.</summary>
    public void RunOnce(Action<SceneComponent> call, string name)
    {
        int count = BeginPass();
        for (int i = 0; i < count; i++)
        {
            if (_components[i] is not { } component)
                continue;
            Remove(component);
            component.Guard(call, name);
        }

        _passes--;
    }

    private int BeginPass()
    {
        CloseHoles();
        _passes++;
        return _components.Count;
    }

    private void CloseHoles()
    {
        if (_holes * ComponentsToAHole <= _components.Count || _passes > 0)
            return;

        Span<SceneComponent?> components = CollectionsMarshal.AsSpan(_components);
        int next = 0;
        foreach (SceneComponent? component in components)
        {
            if (component is null)
                continue;
            components[next] = component;
            slotOf(component) = next++;
        }

        _components.RemoveRange(next, _components.Count - next);
        _holes = 0;
    }
}
