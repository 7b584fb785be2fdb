namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>What a designer wants the post-battle screen to show, whatever the last battle was.</summary>
public enum PostBattleScreenBehaviour
{
    Default,
    TutorialCompleted,
    Defeat,
    Victory_LootUnlocked,
    Victory_NoNewLoot,
    Victory_DemoCompleted,
    Victory_GameCompleted,
    Victory_Skirmish,
    Defeat_Skirmish,
    Victory_SideQuest_LootUnlocked,
    Victory_SideQuest_NoNewLoot,
    Defeat_SideQuest,
}
