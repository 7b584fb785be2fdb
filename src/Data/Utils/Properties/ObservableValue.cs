namespace Ironwake.Utils.Properties;

/// <inheritdoc cref="IObservableValue{T}"/>
public class ObservableValue<T>(T initialValue) : IObservableValue<T>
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
