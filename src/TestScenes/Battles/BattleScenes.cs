using Ironwake.Data;

namespace Ironwake.Scenes.Test.Battles;

/// <summary>The battles that have a script or a boss, to be played without the way there; and the choice of a bonus.</summary>
internal sealed class BattleScenes() : SceneFamily("Battles")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        .. StaticData.Levels.Where(level => level.HasSequencer || level.Hull == Hulls.ManOfWarBoss || level.Hull == Hulls.DerivozaBoss)
            .Select(level => Scene($"Level{level.Num}", _ => new RealBattleTestGod(GameMode.Campaign, level.Num))),
        .. StaticData.SideQuests.Where(quest => quest.HasSequencer)
            .Select(quest => Scene($"SideQuest{quest.SideLevelNum}", _ => new RealBattleTestGod(GameMode.SideQuest, quest.SideLevelNum))),

        Scene("BonusSelection", _ => new BonusSelectionTestGod())
            .Then(god => god.Offer())
            .Within(0.5f, "the cards have faded in", god => god.Panel.CanvasGroup.Opacity == 1)
            .Then(god => god.Panel.BonusCards[1].SelectButton.Click())
            .Then(god => god.Panel.BonusCards[2].SelectButton.Click())
            .After(1, "a card that was offered twice is chosen once", god => god.Chosen is [{ BonusName: "Overtime" }])
            .After(0, "the message has taken the cards' place", god => !god.Panel.IsRunning && god.Message.CanvasGroup.Opacity == 1)
            .Within(1.5f, "the message has gone", god => !god.Message.IsRunning),
    ];
}
