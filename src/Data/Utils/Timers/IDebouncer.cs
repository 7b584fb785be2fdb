namespace Ironwake.Utils.Timers;

/// <summary>Lets one of a burst of calls through.</summary>
public interface IDebouncer
{
    void Debounce(Action action);
}
