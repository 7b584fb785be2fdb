/*
 * Starts three waits of five seconds at once and counts those that have ended. Invoke5s launches a
 * delayed call, a routine and a task, and each of them finishes in Report, which raises the count.
 * PauseGame and ResumeGame are used in that order, as the pause stores the speed that the resume
 * restores.
 */
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.Test.Small;

/// <summary>Three ways to wait side by side. Only the delayed call waits in game time, so only it is held up by a pause.</summary>
internal sealed class InvokeTestGod : SceneComponent
{
    private const float WaitInS = 5;

    private float _previousGameSpeed = 1;

    /// <summary>
    /// Adds up over calls and is never reset, so a second Invoke5s takes it from 3 to 6.
    /// </summary>
    public int NumOfEndedWaits { get; private set; }

    public void Invoke5s()
    {
        CallAfter(WaitInS, InvokeDone);
        StartRoutine(Coroutines(CoroutineDone, WaitInS));
        DelayAsync().Forget("Waiting");
    }

    public void PauseGame()
    {
        // Read before the scale becomes 0, or ResumeGame would restore 0.
        _previousGameSpeed = TimeIW.Instance.TimeScale;
        TimeIW.Instance.TimeScale = 0;
    }

    public void ResumeGame() => TimeIW.Instance.TimeScale = _previousGameSpeed;

    private static IEnumerator<Wait> Coroutines(Action action, float delayInS)
    {
        yield return Wait.RealSeconds(delayInS);
        action();
    }

    private async Task DelayAsync()
    {
        await GameHost.Current.Delay(TimeSpan.FromSeconds(WaitInS));
        Report("The task's delay");
    }

    private void InvokeDone() => Report("The delayed call");

    private void CoroutineDone() => Report("The timed routine");

    private void Report(string wait)
    {
        NumOfEndedWaits++;
        Log.Information($"{wait} has ended.");
    }
}
