using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils.BattleScene;

/// <summary>Stops the battle when a cruiser is lost, lets the player watch it sink, and then completes the battle.</summary>
public sealed class GameEndHandler
{
    public const float POST_GAME_WAIT_TIME_IN_S = 10;

    private const float PRE_COMPLETE_LEAD_TIME_IN_S = 1;
    private const float COMPLETE_FAILSAFE_EXTRA_TIME_IN_S = 5;

    private bool _hasHandledCruiserDeath;

    public required Cruiser PlayerCruiser { get; init; }

    public required Cruiser AICruiser { get; init; }

    public required IManagedDisposable AI { get; init; }

    public required BattleCompletionHandler CompletionHandler { get; init; }

    /// <summary>Waits in game time.</summary>
    public required IDeferrer Deferrer { get; init; }

    /// <summary>Completes a battle whose time stands still.</summary>
    public IDeferrer? RealTimeDeferrer { get; init; }

    public required CruiserDeathCameraFocuser CameraFocuser { get; init; }

    public required IPermitter NavigationPermitter { get; init; }

    public required UIManager UIManager { get; init; }

    public required TargetIndicatorController TargetIndicator { get; init; }

    public required WindManager WindManager { get; init; }

    public required BuildingCategoryFilter BuildingCategoryPermitter { get; init; }

    public required ToggleButtonGroup SpeedButtonGroup { get; init; }

    /// <summary>Runs shortly before the completion.</summary>
    public Action? PreCompleteAction { get; init; }

    public void HandleCruiserDestroyed(bool wasPlayerVictory, long destructionScore)
    {
        _hasHandledCruiserDeath = true;
        (Cruiser winner, Cruiser loser) = wasPlayerVictory ? (PlayerCruiser, AICruiser) : (AICruiser, PlayerCruiser);

        FactoryProvider.Sound.PrioritisedSoundPlayer.Enabled = false;
        AI.DisposeManagedState();
        BattleFreeze.Apply(winner, loser);

        // After the last units, which a Gauntlet run is paid for.
        CompletionHandler.Decide(wasPlayerVictory, destructionScore);

        NavigationPermitter.IsMatch = false;
        CameraFocuser.FocusOnLosingCruiser(loser);

        UIManager.HideCurrentlyShownMenu();
        UIManager.HideItemDetails();
        TargetIndicator.Hide();
        WindManager.Stop();
        BuildingCategoryPermitter.AllowNoCategories();
        SpeedButtonGroup.SelectDefaultButton();

        ScheduleCompletion(() => CompletionHandler.CompleteBattle(wasPlayerVictory, retryLevel: false));
    }

    /// <summary>Clears up after a completed battle, also after one that the player has left.</summary>
    public void HandleGameEnd()
    {
        if (!_hasHandledCruiserDeath)
            AI.DisposeManagedState();

        WindManager.DisposeManagedState();
        PlayerCruiser.DisposeFogOfWarManager();
        AICruiser.DisposeFogOfWarManager();
    }

    private void ScheduleCompletion(Action complete)
    {
        const float FailsafeTimeInS = POST_GAME_WAIT_TIME_IN_S + COMPLETE_FAILSAFE_EXTRA_TIME_IN_S;

        Log.Information(
            $"[GameEnd] Scheduling completion: timeScale={TimeIW.Instance.TimeScale} " +
            $"preComplete={PreCompleteAction is not null} realtimeFailsafe={RealTimeDeferrer is not null}");

        if (PreCompleteAction is not null)
            Deferrer.Defer(PreCompleteAction, POST_GAME_WAIT_TIME_IN_S - PRE_COMPLETE_LEAD_TIME_IN_S);

        Deferrer.Defer(CompleteInTime, POST_GAME_WAIT_TIME_IN_S);
        RealTimeDeferrer?.Defer(CompleteIfOverdue, FailsafeTimeInS);

        void CompleteInTime()
        {
            Log.Information("[GameEnd] Scaled-time defer fired — completing battle");
            complete();
        }

        void CompleteIfOverdue()
        {
            if (CompletionHandler.IsCompleted)
                return;

            Log.Warning(
                $"[GameEnd] FAILSAFE: CompleteBattle had not run {FailsafeTimeInS}s (realtime) after cruiser death " +
                $"(timeScale={TimeIW.Instance.TimeScale}) — forcing completion");
            complete();
        }
    }
}
