using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Engine;

namespace Ironwake.Scenes.BattleScene;

// For test scenes and automated runs.
public sealed partial class BattleSceneGod
{
    private const float AgentStayInS = 2;

    /// <summary>Unlike <see cref="ApplicationModel.SelectedLevel"/>, it saves nothing.</summary>
    public static void SetEditorSelectedLevel(int levelNum)
    {
        if (DataProvider.IsGameLoaded)
            DataProvider.GameModel.SelectedLevel = levelNum;
    }

    public static void SetEditorSelectedSideQuest(int sideQuestId)
    {
        if (DataProvider.IsGameLoaded)
            DataProvider.GameModel.SelectedSideQuestID = sideQuestId;
    }

    /// <summary>A timed routine by which a run that measures the screens leaves the battle again.</summary>
    public IEnumerator<Wait> AgentFullFlowQuitBattleAfterReady()
    {
        yield return Wait.RealSeconds(AgentStayInS);
        if (!AgentFullTimingFlow.IsEnabled)
            yield break;

        AgentFullTimingFlow.SetPhase(AgentFullTimingFlow.Phase.ReturningHome);
        AgentFullTimingFlow.Milestone("battle_auto_quit_started");
        CompletionHandler.CompleteBattle(wasVictory: false, retryLevel: false);
    }
}
