using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.BattleScene.ChainBattles;

/// <summary>Says for a moment that a bonus works. Whoever shows it activates its object.</summary>
public sealed class BonusEngagedMessage : SceneComponent
{
    private const float FadeInTimeInS = 0.2f;
    private const float ShownTimeInS = 1.5f;
    private const float FadeOutTimeInS = 0.5f;

    public required Label MessageText { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    public void ShowMessage(string text)
    {
        MessageText.Text = text;
        StopRoutines();
        StartRoutine(ComeAndGo());
    }

    private IEnumerator<Wait> ComeAndGo()
    {
        yield return Wait.For(CanvasGroup.Fade(0, 1, FadeInTimeInS));
        yield return Wait.RealSeconds(ShownTimeInS);
        yield return Wait.For(CanvasGroup.Fade(1, 0, FadeOutTimeInS));
        SceneObject.IsActive = false;
    }
}
