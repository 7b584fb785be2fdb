using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.LoadoutScreen;

namespace Ironwake.Scenes;

/// <summary>Runs the loadout, which opens over the menus.</summary>
public sealed class LoadoutSceneGod : OverlaySceneGod
{
    /// <summary>Whether the next visit begins on the profile tab.</summary>
    public static bool OpenLoadoutWithProfile { get; set; }

    public required InfiniteLoadoutScreenController LoadoutScreen { get; init; }

    public override OverlayScreenController Screen => LoadoutScreen;

    protected override void Prepare(ScreensSceneGod menus)
    {
        if (!LoadoutScreen.IsInitialised)
        {
            LoadoutScreen.BodykitDetails.Initialise(SoundPlayer);
            LoadoutScreen.BuildingDetails.Initialise(SoundPlayer);
            LoadoutScreen.UnitDetails.Initialise(SoundPlayer);
            LoadoutScreen.Initialise(menus, SoundPlayer);
        }

        if (OpenLoadoutWithProfile)
            LoadoutScreen.SetOpenProfileOnPresent();
        OpenLoadoutWithProfile = false;
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        Log.Information($"[PERF] Loadout UI visible (from catalog) t={GameHost.Current.Clock.RealTime:F2}s");
        AgentFullTimingFlow.Milestone("loadout_ui_visible");
    }
}
