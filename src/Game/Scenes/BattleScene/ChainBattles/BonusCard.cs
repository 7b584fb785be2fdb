using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.BattleScene.ChainBattles;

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
