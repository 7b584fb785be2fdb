using Ironwake.Buildables.Boost;
using Ironwake.Content.Layouts.Battle;
using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Scenes.Test.Battles;

/// <summary>Offers three bonuses and announces the chosen one.</summary>
internal sealed class BonusSelectionTestGod : SceneComponent
{
    public static readonly IReadOnlyList<ChainBattleBonus> Bonuses =
    [
        new("Hot barrels", "Offensive buildings fire a quarter faster.", "The barrels are hot", BoostType.FireRateOffense, 1.25f),
        new("Overtime", "Every building goes up a fifth faster.", "Nobody goes home", BoostType.BuildRateAllBuilding, 1.2f),
        new("Thick paint", "Buildings have a third more health.", "A second coat is on", BoostType.HealthAllBuilding, 1.33f),
    ];

    public BonusSelectionPanel Panel { get; private set; } = null!;

    public BonusEngagedMessage Message { get; private set; } = null!;

    public List<ChainBattleBonus> Chosen { get; } = [];

    public void Offer()
    {
        Panel.SceneObject.IsActive = true;
        Panel.ShowBonusSelection(Bonuses, Engage);
    }

    protected override void OnCreated()
    {
        Canvas canvas = SceneObject.Scene!.AddCanvas("Bonuses");
        Panel = BonusLayout.AddSelection(canvas);
        Message = BonusLayout.AddMessage(canvas);
        Offer();
    }

    private void Engage(ChainBattleBonus bonus)
    {
        Chosen.Add(bonus);
        Message.SceneObject.IsActive = true;
        Message.ShowMessage(bonus.EngagedMessage);
    }
}
