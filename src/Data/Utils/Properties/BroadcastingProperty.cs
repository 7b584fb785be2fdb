namespace Ironwake.Utils.Properties;

/// <summary>The read-only view of a settable property. Its subscribers get that property as the sender.</summary>
public sealed class BroadcastingProperty<T>(ISettableBroadcastingProperty<T> baseProperty) : IBroadcastingProperty<T>
{
    public event EventHandler? ValueChanged
    {
        add => baseProperty.ValueChanged += value;
        remove => baseProperty.ValueChanged -= value;
    }

    public T Value => baseProperty.Value;
}
