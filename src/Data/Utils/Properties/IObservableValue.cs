namespace Ironwake.Utils.Properties;

/// <summary>A value that announces its changes and that only its class can set.</summary>
public interface IObservableValue<out T>
{
    event EventHandler? ValueChanged;

    T Value { get; }
}
