namespace Ironwake.Utils.Threading;

/// <summary>Runs an action later; the game never sleeps or blocks.</summary>
public interface IDeferrer
{
    /// <summary>Runs the action on the first frame after the delay, never inside this call.</summary>
    void Defer(Action action, float delayInS);
}
