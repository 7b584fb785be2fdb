using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.BattleScene.ChainBattles;

/// <summary>Fades that a timed routine can wait for, and that end with it.</summary>
internal static class GroupFades
{
    /// <summary>Goes by unscaled time.</summary>
    public static IEnumerator<Wait> Fade(this CanvasGroup group, float from, float to, float seconds)
    {
        for (float elapsed = 0; elapsed < seconds; elapsed += GameHost.Current.Clock.UnscaledDeltaTime)
        {
            group.Opacity = float.Lerp(from, to, elapsed / seconds);
            yield return Wait.NextFrame;
        }

        group.Opacity = to;
    }
}
