using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>What a control holds for one setting, until it is stored or thrown away.</summary>
public sealed class WorkingValue
{
    private readonly Func<bool> _differs;

    private WorkingValue(Func<bool> differs, Action store, Action discard)
    {
        _differs = differs;
        Store = store;
        Discard = discard;
    }

    public event Action? Changed;

    /// <summary>Whether it isn't what is stored.</summary>
    public bool Differs => _differs();

    public Action Store { get; }

    /// <summary>Sets the control back to what is stored.</summary>
    public Action Discard { get; }

    /// <summary>For a control that has an event of its own, which is passed to <see cref="OnChanged"/>.</summary>
    public static WorkingValue Of<T>(Func<T> working, Action<T> reset, Func<T> stored, Action<T> store) =>
        new(() => !EqualityComparer<T>.Default.Equals(working(), stored()), () => store(working()), () => reset(stored()));

    public static WorkingValue Of<T>(IBroadcastingProperty<T> working, Action<T> reset, Func<T> stored, Action<T> store)
    {
        WorkingValue value = Of(() => working.Value, reset, stored, store);
        working.ValueChanged += value.OnChanged;
        return value;
    }

    public void OnChanged(object? sender, EventArgs e) => Changed?.Invoke();
}
