using Ironwake.Engine;
using Ironwake.Scenes;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

// What the hub does by itself in unattended runs. Their switches are never on for a player.
public sealed partial class BattleHubScreensController
{
    private const float FullTimingDelayInS = 1;
    private const float LoadoutFlowDelayInS = 1.5f;
    private const float PvpQueueDelayInS = 8;
    private const float LongestWaitForGoInS = 600;
    private const float ArenaDelayInS = 2.5f;

    private void ArmAutomation()
    {
        if (ScreensSceneGod.AutoFullTimingFlow)
            CallAfter(FullTimingDelayInS, Continue, TimeBase.Real);
        if (ScreensSceneGod.AutoQuitAfterLoadoutFlow)
            CallAfter(LoadoutFlowDelayInS, OpenLoadout, TimeBase.Real);
        if (ScreensSceneGod.AutoPublicPvpQueue)
            StartRoutine(QueueForPublicBattle());
    }

    private IEnumerator<Wait> QueueForPublicBattle()
    {
        yield return Wait.RealSeconds(PvpQueueDelayInS);
        float deadline = GameHost.Current.Clock.RealTime + LongestWaitForGoInS;
        while (!ScreensSceneGod.AutoPublicPvpGo && GameHost.Current.Clock.RealTime < deadline)
            yield return Wait.NextFrame;

        GotoPvPMode();
        yield return Wait.RealSeconds(ArenaDelayInS);
        ArenaSelectPanel.StartBattle();
    }
}
