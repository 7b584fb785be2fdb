using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

// What the loadout does by itself in unattended timing runs. Their switches are never on for a player.
public sealed partial class InfiniteLoadoutScreenController
{
    private const float AutoQuitFlowLoadoutWaitSeconds = 4;
    private const float ProbeDelayInS = 1;
    private const float PauseAfterHullInS = 0.5f;
    private const float ShortPauseInS = 0.35f;

    public IEnumerator<Wait> AutoQuitFlowQuitAfterDelay()
    {
        yield return Wait.RealSeconds(ProbeDelayInS);
        if (ScreensSceneGod.AutoQuitAfterLoadoutFlow || ScreensSceneGod.AutoFullTimingFlow)
        {
            yield return Wait.For(Guard(RunAgentLoadoutInteractionProbe(), exception =>
            {
                Log.Warning($"[AgentFullTimingFlow] loadout probe failed: {exception.Message}");
                StepTimer.Note(StepTimer.Interaction, Location(nameof(AutoQuitFlowQuitAfterDelay)), "probe_exception", exception.Message);
            }));
        }

        if (ScreensSceneGod.AutoFullTimingFlow)
        {
            AgentFullTimingFlow.Milestone("loadout_probe_complete_return_hub");
            AgentFullTimingFlow.SetPhase(AgentFullTimingFlow.Phase.ReturningToHub);
            Cancel();
            yield break;
        }

        yield return Wait.RealSeconds(AutoQuitFlowLoadoutWaitSeconds - ProbeDelayInS);
        if (ScreensSceneGod.AutoQuitAfterLoadoutFlow)
            RequestAgentAutomationQuit("loadout_flow_delay_elapsed");
    }

    /// <summary>Takes another hull, its next body kit and another captain, as a player would. It buys nothing.</summary>
    public IEnumerator<Wait> RunAgentLoadoutInteractionProbe()
    {
        StepTimer timer = new(StepTimer.Interaction, Location(nameof(RunAgentLoadoutInteractionProbe)), "probe_started");
        if (ScreensSceneGod.AutoFullTimingFlow)
            AgentFullTimingFlow.SetPhase(AgentFullTimingFlow.Phase.ProbingLoadout);
        AgentFullTimingFlow.Milestone("probe_started");

        ItemsPanel hulls = ItemPanels.GetPanel(ItemType.Hull);
        string current = Game.PlayerLoadout.Hull.PrefabName;
        if (hulls.AllButtons.OfType<HullButtonV2>().FirstOrDefault(button => button.IsUnlocked && !button.IsInLoadout) is { } other)
        {
            Report(timer, "auto_hull_select_started", $"from={current},to={other.HullKey.PrefabName}");
            other.ShowDetails();
            SelectCruiserButton.SelectHull(other.HullKey);
            hulls.ScrollToButton(other);
            hulls.RegisterSelection(other);
            yield return Wait.NextFrame;
            Report(timer, "auto_hull_select_completed", $"to={other.HullKey.PrefabName},{timer.Elapsed}");
        }
        else
        {
            Report(timer, "auto_hull_select_skipped", $"current={current}");
        }

        yield return Wait.RealSeconds(PauseAfterHullInS);
        if (BodykitDetails.Arrows.RightNav.SceneObject is { IsActiveInHierarchy: true } arrow)
        {
            Report(timer, "auto_bodykit_cycle_started");
            PointerRouter.Click(arrow);
            yield return Wait.NextFrame;
            Report(timer, "auto_bodykit_cycle_completed", timer.Elapsed);
        }
        else
        {
            Report(timer, "auto_bodykit_cycle_skipped");
        }

        timer.Record("auto_bodykit_buy_skipped", "reason=avoid_spending_currency_in_agent_probe");
        yield return Wait.RealSeconds(ShortPauseInS);
        yield return Wait.For(RunAgentExoSelectionProbe(timer));
        timer.Record("probe_completed");
    }

    public static void RequestAgentAutomationQuit(string reason)
    {
        StepTimer timer = new("AUTO", Location(nameof(RequestAgentAutomationQuit)), "quit_requested", $"reason={reason}");
        if (AgentFullTimingFlow.Quit(finishesAffinity: false) is { } failure)
            timer.Record("android_activity_finish_failed", failure.Message);
    }

    private static string Location(string routine) => $"{nameof(InfiniteLoadoutScreenController)}.{routine}";

    private static void Report(StepTimer timer, string message, string data = "")
    {
        timer.Record(message, data);
        AgentFullTimingFlow.Milestone(message, data);
    }

    /// <summary>Runs a routine until it ends or one of its steps throws.</summary>
    private static IEnumerator<Wait> Guard(IEnumerator<Wait> steps, Action<Exception> onFailure)
    {
        while (TryStep())
            yield return steps.Current;

        bool TryStep()
        {
            try
            {
                return steps.MoveNext();
            }
            catch (Exception exception)
            {
                onFailure(exception);
                return false;
            }
        }
    }

    private IEnumerator<Wait> RunAgentExoSelectionProbe(StepTimer wholeProbe)
    {
        StepTimer timer = new(StepTimer.Interaction, Location(nameof(RunAgentExoSelectionProbe)), "auto_exo_select_started");
        AgentFullTimingFlow.Milestone("auto_exo_select_started");
        (int previous, bool hasChanged, string error) = (-1, false, "none");

        yield return Wait.For(Guard(SelectAnother(), exception =>
        {
            error = exception.GetType().Name;
            Log.Warning($"[AgentFullTimingFlow] exo probe exception: {exception.Message}");
        }));
        Report(timer, "auto_exo_select_completed", $"from={previous},changed={hasChanged},error={error},{wholeProbe.Elapsed}");

        IEnumerator<Wait> SelectAnother()
        {
            previous = ProfileDetails.GetSavedExoIndexForAgent();
            hasChanged = ProfileDetails.AgentSelectAlternateExoDataOnly();
            if (hasChanged)
                yield break;

            ShowProfile();
            yield return Wait.NextFrame;
            yield return Wait.RealSeconds(ShortPauseInS);
            hasChanged = ProfileDetails.AgentSelectAlternateExo();
            yield return Wait.NextFrame;
        }
    }
}
