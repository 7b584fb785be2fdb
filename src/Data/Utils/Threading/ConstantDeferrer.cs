namespace Ironwake.Utils.Threading;

/// <summary>Defers every action by the same delay.</summary>
public sealed class ConstantDeferrer(IDeferrer deferrer, float delayInS)
{
    public void Defer(Action action) => deferrer.Defer(action, delayInS);
}
