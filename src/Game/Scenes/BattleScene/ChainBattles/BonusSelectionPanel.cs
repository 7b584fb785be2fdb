using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.BattleScene.ChainBattles;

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
