using System.Runtime.InteropServices;

namespace Ironwake.Engine;

/// <summary>
/// The components that get one callback, in order, with removal while a pass runs: a removed one leaves a hole, and
/// holes are closed when there are many. What is added during a pass waits for the next one.
/// </summary>
internal sealed class CallbackList(Callback callback)
{
    private const int ComponentsToAHole = 4;

    private readonly List<Entry> _entries = [];
    private int _holes;
    private int _passes;

    /// <summary>Passes over a component that has no body for the callback.</summary>
    public void Add(SceneComponent component)
    {
        if (component.Traits.Has(callback))
            Append(component);
    }

    public void Remove(SceneComponent component)
    {
        ref int place = ref component.Places[(int)callback];
        if (place == 0)
            return;

        _entries[place - 1] = default;
        place = 0;
        _holes++;
    }

    /// <summary>Calls every component that has had its first frame.</summary>
    public void Run()
    {
        int count = BeginPass();
        for (int i = 0; i < count; i++)
        {
            if (_entries[i].Component is { HadFirstFrame: true } component)
                component.Call(callback);
        }

        _passes--;
    }

    /// <summary>Calls every component and takes it out of the list.</summary>
    public void RunOnce()
    {
        int count = BeginPass();
        for (int i = 0; i < count; i++)
        {
            if (_entries[i].Component is not { } component)
                continue;
            Remove(component);
            component.Call(callback);
        }

        _passes--;
    }

    private void Append(SceneComponent component)
    {
        // Here too, for a list that is never run.
        CloseHoles();
        _entries.Add(new Entry(component));
        component.Places[(int)callback] = _entries.Count;
    }

    private int BeginPass()
    {
        CloseHoles();
        _passes++;
        return _entries.Count;
    }

    private void CloseHoles()
    {
        if (_holes * ComponentsToAHole <= _entries.Count || _passes > 0)
            return;

        Span<Entry> entries = CollectionsMarshal.AsSpan(_entries);
        int count = 0;
        foreach (Entry entry in entries)
        {
            if (entry.Component is null)
                continue;
            entries[count++] = entry;
            entry.Component.Places[(int)callback] = count;
        }

        CollectionsMarshal.SetCount(_entries, count);
        _holes = 0;
    }

    // A list of the components themselves would check the class of each one that it stores.
    private readonly record struct Entry(SceneComponent? Component);
}
