using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.BattleScene.Sandbox;

/// <summary>
/// Makes the battle scene a workbench: two rigs that can't sink, no opponent, and a panel that puts any building or unit
/// on either side. Nothing that happens there is booked to the player.
/// </summary>
public static partial class DesignerSandbox
{
    public const string SceneName = "DesignerSandbox";

    public static bool IsActive => ApplicationModel.IsSandbox;

    /// <summary>The battle that starts next is the sandbox's. No save is uploaded for the rest of the run.</summary>
    public static void ApplySetup()
    {
        ApplicationModel.IsSandbox = true;
        DataProvider.SuppressCloudSaveForAgentAutomation(SceneName);
        ApplicationModel.Mode = GameMode.Skirmish;
    }

    /// <summary>The choices are remembered for the next sandbox of this run.</summary>
    public static void End()
    {
        ApplicationModel.IsSandbox = false;
        _spawnedBuildings.Clear();
        _spawnedUnits.Clear();
    }

    public static void OnBattleReady(BattleSceneGod god)
    {
        if (!IsActive)
            return;

        HideSelector(god.Hud.LeftPanelInitialiser.BuildMenuInitialiser);
        god.Vignette.SceneObject.IsActive = false;
        foreach (Cruiser rig in (Cruiser[])[god.PlayerCruiser, god.AICruiser])
        {
            StripHullBonuses(rig);
            rig.MakeInvincible();
        }

        god.SceneObject.Scene!.Find<DesignerSandboxPanel>(includeInactive: true)!.Initialise(god);
    }

    /// <summary>Takes the place of the battle's completion, which would pay for what was destroyed.</summary>
    public static void Leave(bool retry) => SceneNavigator.GoToScene(retry ? SceneName : SceneNames.SCREENS_SCENE, stopMusic: true);

    internal static string Say(string key, params object?[] values) =>
        string.Format(LocTableCache.BattleSceneTable.GetString($"Sandbox/{key}"), values);

    private static void HideSelector(BuildMenuInitialiser menu)
    {
        menu.SceneObject.IsActive = false;
        menu.SelectorPanel.SceneObject.IsActive = false;
    }

    private static void StripHullBonuses(Cruiser rig)
    {
        foreach (BoostStats boost in rig.Boosts.ToList())
            rig.RemoveBoost(boost);
    }
}
