using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.BattleScene;

/// <summary>Lets the player choose a bonus, also while the battle stands still. Whoever opens it activates its object.</summary>
public sealed class BonusSelectionPanel : SceneComponent
{
    private const float FadeTimeInS = 0.3f;

    private Action<ChainBattleBonus>? _onBonusSelected;

    public required IReadOnlyList<BonusCard> BonusCards { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>Bonuses beyond the cards aren't shown, and cards beyond the bonuses stay as they are.</summary>
    public void ShowBonusSelection(IReadOnlyList<ChainBattleBonus> bonuses, Action<ChainBattleBonus> onBonusSelected)
    {
        _onBonusSelected = onBonusSelected;
        foreach ((BonusCard card, ChainBattleBonus bonus) in BonusCards.Zip(bonuses))
            card.SetupBonus(bonus, OnCardSelected);

        StopRoutines();
        StartRoutine(CanvasGroup.Fade(0, 1, FadeTimeInS));
    }

    private void OnCardSelected(ChainBattleBonus bonus)
    {
        // The cards can still be hit while they fade, and only the first choice counts.
        if (_onBonusSelected is not { } onBonusSelected)
            return;

        _onBonusSelected = null;
        StopRoutines();
        StartRoutine(FadeOut());
        onBonusSelected(bonus);
    }

    private IEnumerator<Wait> FadeOut()
    {
        yield return Wait.For(CanvasGroup.Fade(1, 0, FadeTimeInS));
        SceneObject.IsActive = false;
    }
}

/// <summary>Offers one bonus.</summary>
public sealed class BonusCard : SceneComponent
{
    private Action? _select;

    public required Label BonusNameText { get; init; }

    public required Label DescriptionText { get; init; }

    public required Button SelectButton { get; init; }

    /// <summary>The card forgets what it offered before.</summary>
    public void SetupBonus(ChainBattleBonus bonus, Action<ChainBattleBonus> onSelected)
    {
        BonusNameText.Text = bonus.BonusName;
        DescriptionText.Text = bonus.Description;
        _select = () => onSelected(bonus);
    }

    protected override void OnCreated() => SelectButton.Clicked += () => _select?.Invoke();
}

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
