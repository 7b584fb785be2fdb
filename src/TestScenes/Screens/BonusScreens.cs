using Ironwake.Content.Layouts.Battle;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Battles;
using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The choice of a bonus in a chain of battles.</summary>
internal sealed class BonusScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("BonusSelection", stage =>
        {
            BonusSelectionPanel panel = BonusLayout.AddSelection(stage.Canvas);
            panel.SceneObject.IsActive = true;
            panel.ShowBonusSelection(BonusSelectionTestGod.Bonuses, _ => { });
        }),
    ];
}
