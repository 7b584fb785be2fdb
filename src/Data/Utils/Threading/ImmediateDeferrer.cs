namespace Ironwake.Utils.Threading;

/// <summary>Waits for nothing, so that a test sees at once what would happen later.</summary>
public sealed class ImmediateDeferrer : IDeferrer
{
    public void Defer(Action action, float delayInS) => action();
}
