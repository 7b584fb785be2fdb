using Ironwake.Buildables.Boost;
using Ironwake.Content.Layouts.Battle;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Content.Tests.Battles;

public sealed class BonusSelectionTests : ContentFixture
{
    [Fact]
    public void OneBonusIsChosenAndItsMessageComesAndGoes()
    {
        ChainBattleBonus[] bonuses = [.. "abc".Select(name => new ChainBattleBonus($"{name}", "", "", BoostType.HealthAllBuilding, 2))];
        Canvas canvas = Host.Scenes.Active.AddCanvas("Bonuses");
        BonusSelectionPanel panel = BonusLayout.AddSelection(canvas);
        BonusEngagedMessage message = BonusLayout.AddMessage(canvas);
        List<ChainBattleBonus> chosen = [];
        foreach (SceneComponent shown in (SceneComponent[])[panel, message])
            shown.SceneObject.IsActive = true;

        // What is offered anew takes the place of what was there.
        panel.ShowBonusSelection([.. bonuses.Reverse()], chosen.Add);
        panel.ShowBonusSelection(bonuses, chosen.Add);
        Run(0.5f);
        Assert.Equal(1, panel.CanvasGroup.Opacity);

        panel.BonusCards[1].SelectButton.Click();
        panel.BonusCards[2].SelectButton.Click();
        message.ShowMessage("b works");
        Run(1);
        Assert.Equal([bonuses[1]], chosen);
        Assert.Equal((false, 1), (panel.SceneObject.IsActive, message.CanvasGroup.Opacity));

        Run(1.5f);
        Assert.False(message.SceneObject.IsActive);
    }
}
