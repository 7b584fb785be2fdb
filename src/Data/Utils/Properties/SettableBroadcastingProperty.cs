namespace Ironwake.Utils.Properties;

/// <inheritdoc cref="ISettableBroadcastingProperty{T}"/>
public sealed class SettableBroadcastingProperty<T>(T initialValue)
    : ObservableValue<T>(initialValue), ISettableBroadcastingProperty<T>, IBroadcastingProperty<T>;
