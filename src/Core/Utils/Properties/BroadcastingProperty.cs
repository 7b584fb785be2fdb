namespace Ironwake.Utils.Properties;

/// <summary>The read-only view of a settable property. Its subscribers get that property as the sender.</summary>
public sealed class BroadcastingProperty<T>(SettableBroadcastingProperty<T> baseProperty) : IBroadcastingProperty<T>
{
    public event EventHandler? ValueChanged
    {
        add => baseProperty.ValueChanged += value;
        remove => baseProperty.ValueChanged -= value;
    }

    public T Value => baseProperty.Value;
}

/// <summary>A value that announces its changes, as those see it who may not set it.</summary>
public interface IBroadcastingProperty<out T>
{
    /// <summary>Raised after the value has changed. It carries no value; read <see cref="Value"/>.</summary>
    event EventHandler? ValueChanged;

    T Value { get; }
}

/// <summary>A value that announces its changes. Its owner keeps this form and hands out the read-only one.</summary>
public class ObservableValue<T>(T initialValue) : IBroadcastingProperty<T>
{
    private T _value = initialValue;

    public event EventHandler? ValueChanged;

    public T Value
    {
        get => _value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(_value, value))
                return;
            _value = value;
            ValueChanged?.Invoke(this, EventArgs.Empty);
        }
    }
}

/// <inheritdoc/>
public sealed class SettableBroadcastingProperty<T>(T initialValue) : ObservableValue<T>(initialValue);
