using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.LoadoutScreen;
using Ironwake.Utils;

namespace Ironwake.Scenes;

/// <summary>Runs the loadout, which opens over the menus. Its screen is initialised when it is first seen.</summary>
public sealed class LoadoutSceneGod : OverlaySceneGod
{
    /// <summary>What the screen is presented with when it is to open on its profile tab.</summary>
    public const string ProfileParameter = "profile";

    private const string Hypothesis = "LOADOUT";

    private bool _initialised;

    public required InfiniteLoadoutScreenController LoadoutScreen { get; init; }

    /// <summary>The menus call this each time that they show the scene.</summary>
    public void Reopen(bool openProfile)
    {
        StepTimer timer = new(
            Hypothesis, "LoadoutSceneGod.Reopen", "entered", $"openProfile={openProfile},initialised={_initialised},visible={IsRunning}");
        ScreensSceneGod.OpenLoadoutWithProfile = false;
        if (openProfile)
            LoadoutScreen.SetOpenProfileOnPresent();
        if (!IsRunning || !TryEnsureLoadoutScreenInitialised(timer))
            return;

        LoadoutScreen.OnPresenting(openProfile ? ProfileParameter : null);
        LoadoutScreen.SetCategoryBarVisible(false);
        _initialised = true;
        timer.Record("on_presenting_completed");
        LoadBuildingAndUnitPanelsThenShowCategoryBar().Forget("Filling the loadout");
    }

    /// <summary>The menus call this before they hide the scene.</summary>
    public void Close()
    {
        if (LoadoutScreen.IsPresented)
            LoadoutScreen.OnDismissing();
    }

    protected override void OnFirstFrame()
    {
        StepTimer timer = new(Hypothesis, "LoadoutSceneGod.Start", "entered");

        // A scene that was loaded ahead has been opened by now; one that the navigator brought has not.
        if (!_initialised)
            Reopen(ScreensSceneGod.OpenLoadoutWithProfile);
        if (!_initialised)
        {
            Log.Error("[LoadoutSceneGod] ScreensSceneGod not available; loadout UI left uninitialised.");
            return;
        }

        SceneNavigator.SceneLoaded(SceneNames.LOADOUT_SCENE);
        Log.Information($"[PERF] Loadout UI visible (from catalog) t={GameHost.Current.Clock.RealTime:F2}s");
        AgentFullTimingFlow.Milestone("loadout_ui_visible");
        timer.Record("ui_visible");
    }

    private bool TryEnsureLoadoutScreenInitialised(StepTimer timer)
    {
        if (!LoadoutScreen.IsInitialised && ScreensSceneGod.Instance is { } menus)
        {
            LoadoutScreen.BodykitDetails.Initialise(SoundPlayer);
            LoadoutScreen.BuildingDetails.Initialise(SoundPlayer);
            LoadoutScreen.UnitDetails.Initialise(SoundPlayer);
            LoadoutScreen.Initialise(menus, SoundPlayer);
            timer.Record("screen_initialised");
        }

        return LoadoutScreen.IsInitialised;
    }

    private async Task LoadBuildingAndUnitPanelsThenShowCategoryBar()
    {
        StepTimer timer = new(Hypothesis, "LoadoutSceneGod.LoadBuildingAndUnitPanelsThenShowCategoryBar", "entered");
        await Task.Yield();
        if (!IsRunning)
            return;

        try
        {
            LoadoutScreen.BuildingDetails.CollectAllBuildingVariants();
            LoadoutScreen.BuildingDetails.RefreshToLoadoutSelection();
            timer.Record("buildings_refreshed");

            LoadoutScreen.UnitDetails.CollectAllUnitVariants();
            LoadoutScreen.UnitDetails.RefreshToLoadoutSelection();
            timer.Record("units_refreshed");
        }
        catch (Exception exception)
        {
            Log.Error($"[LoadoutSceneGod] Building/unit panel load failed: {exception.Message}");
        }

        LoadoutScreen.FinishDeferredCategoryNavigationPresentation();
        timer.Record("category_navigation_presented");
    }
}
