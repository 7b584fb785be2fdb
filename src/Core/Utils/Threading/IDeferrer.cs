using Ironwake.Engine;

namespace Ironwake.Utils.Threading;

/// <summary>Runs an action later; the game never sleeps or blocks.</summary>
public interface IDeferrer
{
    /// <summary>Runs the action on the first frame after the delay, never inside this call.</summary>
    void Defer(Action action, float delayInS);
}

/// <summary>The base of deferrers in a scene. Deactivating or destroying one drops all that still waits.</summary>
public abstract class SceneDeferrer : SceneComponent, IDeferrer
{
    public void Defer(Action action, float delayInS) => StartRoutine(RunAfter(WaitFor(delayInS), action));

    protected abstract Wait WaitFor(float delayInS);

    private static IEnumerator<Wait> RunAfter(Wait wait, Action action)
    {
        yield return wait;
        action();
    }
}

/// <summary>Waits in game time, which stands still while the game is paused.</summary>
public sealed class TimeScaleDeferrer : SceneDeferrer
{
    protected override Wait WaitFor(float delayInS) => Wait.Seconds(delayInS);
}

/// <summary>Waits in real time, whatever the game's speed is.</summary>
public sealed class RealTimeDeferrer : SceneDeferrer
{
    protected override Wait WaitFor(float delayInS) => Wait.RealSeconds(delayInS);
}

/// <summary>The two deferrers of a battle.</summary>
public sealed class DeferrerProvider(IDeferrer deferrer, IDeferrer realTimeDeferrer)
{
    /// <summary>Waits in game time.</summary>
    public IDeferrer Deferrer { get; } = deferrer;

    public IDeferrer RealTimeDeferrer { get; } = realTimeDeferrer;
}

/// <summary>Defers every action by the same delay.</summary>
public sealed class ConstantDeferrer(IDeferrer deferrer, float delayInS)
{
    public void Defer(Action action) => deferrer.Defer(action, delayInS);
}

/// <summary>Waits for nothing, so that a test sees at once what would happen later.</summary>
public sealed class ImmediateDeferrer : IDeferrer
{
    public void Defer(Action action, float delayInS) => action();
}

/// <summary>Lends itself to plain objects that have no component on which to run a timed routine.</summary>
public sealed class CoroutineStarter : SceneComponent;
