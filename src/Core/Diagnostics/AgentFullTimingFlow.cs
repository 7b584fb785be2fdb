using Ironwake.Engine;
using Ironwake.Platform;

namespace Ironwake.Diagnostics;

/// <summary>The switches and phases of a run that measures how long the screens take to open.</summary>
public static class AgentFullTimingFlow
{
    public enum Phase
    {
        Idle,
        OpeningLoadout,
        ProbingLoadout,
        ReturningToHub,
        StartingBattle,
        InBattle,
        ReturningHome,
        ReadyToQuit,
        Done,
    }

    /// <summary>Never for a player.</summary>
    public static bool IsEnabled { get; internal set; }

    /// <summary>Loads one captain for the hub and every unlocked hull for the menus. Never on for a player.</summary>
    public static bool ForceFullCatalogPreload { get; internal set; }

    public static Phase Current { get; private set; }

    /// <summary>The real time at which the run began; negative until it has.</summary>
    public static float EpochRealtime { get; private set; } = -1;

    public static void EnsureEpoch()
    {
        if (EpochRealtime < 0)
            EpochRealtime = GameHost.Current.Clock.RealTime;
    }

    /// <summary>A named point of the run. Nothing records it while the run is off.</summary>
    public static void Milestone(string message, string data = "") { }

    public static void SetPhase(Phase phase)
    {
        EnsureEpoch();
        Current = phase;
        Milestone("phase_changed", $"phase={phase}");
    }

    /// <summary>Ends the run and the game.</summary>
    public static void RequestQuit(string reason)
    {
        Milestone("quit_requested", $"reason={reason}");
        SetPhase(Phase.Done);
        Quit(finishesAffinity: true);
    }

    /// <summary>Quits whatever the activity makes of it, and gives back its failure.</summary>
    public static Exception? Quit(bool finishesAffinity)
    {
        try
        {
            IActivity activity = PlatformServices.Activity;
            activity.FinishAndRemoveTask();
            if (finishesAffinity)
                activity.FinishAffinity();
            activity.Finish();
            return null;
        }
        catch (Exception exception)
        {
            return exception;
        }
        finally
        {
            GameHost.Current.RequestQuit();
        }
    }
}
