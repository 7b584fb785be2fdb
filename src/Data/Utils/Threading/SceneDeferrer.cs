using Ironwake.Engine;

namespace Ironwake.Utils.Threading;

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
