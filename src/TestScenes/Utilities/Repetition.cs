namespace Ironwake.Scenes.Test.Utilities;

internal static class Repetition
{
    /// <summary>Does something again and again in game time, until the routine is stopped or its owner sleeps.</summary>
    public static Routine Repeat(this SceneComponent owner, Action action, float firstAfterInS, float intervalInS)
    {
        return owner.StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            for (float wait = firstAfterInS; ; wait = intervalInS)
            {
                yield return Wait.Seconds(wait);
                action();
            }
        }
    }
}
