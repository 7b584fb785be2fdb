/*
 * Opens the loadout's screen and times how long that takes. Open starts a timer and calls the base
 * class, which calls Prepare back before it hands the screen to the menus. Callers choose the tab
 * beforehand through the static OpenLoadoutWithProfile, which works even while the scene isn't
 * loaded yet.
 */
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.LoadoutScreen;

namespace Ironwake.Scenes;

/// <summary>Runs the loadout, which opens over the menus.</summary>
public sealed class LoadoutSceneGod : OverlaySceneGod
{
    private const string Hypothesis = "LOADOUT";

    private StepTimer _opening;

    /// <summary>Whether the next visit begins on the profile tab.</summary>
    public static bool OpenLoadoutWithProfile { get; set; }

    public required InfiniteLoadoutScreenController LoadoutScreen { get; init; }

    public override OverlayScreenController Screen => LoadoutScreen;

    public override void Open(ScreensSceneGod menus)
    {
        // Has to be set before base.Open, because Prepare records a step on it.
        _opening = new StepTimer(
            Hypothesis, "LoadoutSceneGod.Reopen", "entered",
            $"openProfile={OpenLoadoutWithProfile},initialised={LoadoutScreen.IsInitialised},visible={IsRunning}");
        base.Open(menus);
        _opening.Record("on_presenting_completed");
    }

    protected override void Prepare(ScreensSceneGod menus)
    {
        // The screen outlives a visit, so this runs on the first opening alone. The three detail
        // panels are set up before the screen that holds them.
        if (!LoadoutScreen.IsInitialised)
        {
            LoadoutScreen.BodykitDetails.Initialise(SoundPlayer);
            LoadoutScreen.BuildingDetails.Initialise(SoundPlayer);
            LoadoutScreen.UnitDetails.Initialise(SoundPlayer);
            LoadoutScreen.Initialise(menus, SoundPlayer);
            _opening.Record("screen_initialised");
        }

        if (OpenLoadoutWithProfile)
            LoadoutScreen.SetOpenProfileOnPresent();
        // Cleared at each opening, so that a request for the profile tab counts for one visit.
        OpenLoadoutWithProfile = false;
    }

    protected override void OnFirstFrame()
    {
        StepTimer timer = new(Hypothesis, "LoadoutSceneGod.Start", "entered");
        // Returns ahead of the base method, so without menus the screen isn't opened and the scene
        // isn't reported as loaded.
        if (ScreensSceneGod.Instance is null)
        {
            Log.Error("[LoadoutSceneGod] ScreensSceneGod not available; loadout UI left uninitialised.");
            return;
        }

        base.OnFirstFrame();
        timer.Record("ui_visible");
        Log.Information($"[PERF] Loadout UI visible (from catalog) t={GameHost.Current.Clock.RealTime:F2}s");
        AgentFullTimingFlow.Milestone("loadout_ui_visible");
    }
}
