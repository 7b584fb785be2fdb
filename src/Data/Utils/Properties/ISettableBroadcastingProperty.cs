namespace Ironwake.Utils.Properties;

/// <summary>A value that announces its changes. Its owner keeps this form and hands out the read-only one.</summary>
public interface ISettableBroadcastingProperty<T>
{
    /// <summary>Raised after the value has changed. It carries no value; read <see cref="Value"/>.</summary>
    event EventHandler? ValueChanged;

    T Value { get; set; }
}
