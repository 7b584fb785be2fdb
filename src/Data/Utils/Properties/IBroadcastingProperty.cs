namespace Ironwake.Utils.Properties;

/// <summary>A value that announces its changes, as those see it who may not set it.</summary>
public interface IBroadcastingProperty<out T>
{
    /// <summary>Raised after the value has changed. It carries no value; read <see cref="Value"/>.</summary>
    event EventHandler? ValueChanged;

    T Value { get; }
}
