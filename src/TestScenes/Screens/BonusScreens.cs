using Ironwake.Buildables.Boost;
using Ironwake.Content.Layouts.Battle;
using Ironwake.Data;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The choice of a bonus in a chain of battles.</summary>
internal sealed class BonusScreens : ScreenFamily
{
    private static readonly ChainBattleBonus[] Bonuses =
    [
        new("Hot barrels", "Offensive buildings fire a quarter faster.", "The barrels are hot", BoostType.FireRateOffense, 1.25f),
        new("Overtime", "Every building goes up a fifth faster.", "Nobody goes home", BoostType.BuildRateAllBuilding, 1.2f),
        new("Thick paint", "Buildings have a third more health.", "A second coat is on", BoostType.HealthAllBuilding, 1.33f),
    ];

    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("BonusSelection", stage =>
        {
            BonusSelectionPanel panel = BonusLayout.AddSelection(stage.Canvas);
            panel.SceneObject.IsActive = true;
            panel.ShowBonusSelection(Bonuses, _ => { });
        }),
    ];
}
