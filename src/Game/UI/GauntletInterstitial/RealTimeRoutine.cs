using Ironwake.Engine;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>A movement that a routine can wait for, and that goes on while the game is paused.</summary>
internal static class RealTimeRoutine
{
    /// <param name="pose">Gets the share of the time in each frame: 0 at once, and exactly 1 at the end.</param>
    public static IEnumerator<Wait> Over(float seconds, Action<float> pose)
    {
        for (float elapsed = 0; elapsed < seconds; elapsed += GameHost.Current.Clock.UnscaledDeltaTime)
        {
            pose(elapsed / seconds);
            yield return Wait.NextFrame;
        }

        pose(1);
    }
}
