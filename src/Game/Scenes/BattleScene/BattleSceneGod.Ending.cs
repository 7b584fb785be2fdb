using Ironwake.Achievements;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.UI.Cameras;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Scenes.BattleScene;

// A sunk cruiser stops the battle, and a little later completes it.
public sealed partial class BattleSceneGod
{
    public BattleCompletionHandler CompletionHandler { get; } = new();

    public GameEndMonitor GameEndMonitor { get; private set; } = null!;

    private void WatchForTheEnd()
    {
        GameEndHandler handler = new()
        {
            PlayerCruiser = PlayerCruiser,
            AICruiser = AICruiser,
            AI = AI,
            CompletionHandler = CompletionHandler,
            Deferrer = Components.Deferrer,
            RealTimeDeferrer = Components.RealTimeDeferrer,
            CameraFocuser = CameraComponents.CruiserDeathCameraFocuser,
            NavigationPermitter = Permitters.NavigationFilter,
            UIManager = UIManager,
            TargetIndicator = Components.TargetIndicator,
            WindManager = Wind,
            BuildingCategoryPermitter = SceneHelper.BuildingCategoryPermitter,
            SpeedButtonGroup = Hud.RightPanel.SpeedComponents.SpeedButtonGroup,
            PreCompleteAction = PlaySceneClosingVignette,
        };

        BattleAchievementTracker? achievements = ApplicationModel.Mode is GameMode.Campaign or GameMode.SideQuest
            ? new BattleAchievementTracker(PlayerCruiser, AICruiser)
            : null;
        GameEndMonitor = new GameEndMonitor(new CruiserDestroyedMonitor(PlayerCruiser, AICruiser), CompletionHandler, handler, achievements);
    }

    private static void SaveOnQuit(QuitRequest request)
    {
        DataProvider.SaveGame();
        Log.Information(
            "[BattleSceneGod] OnApplicationQuit: Local save complete. " +
            $"LifetimeDestructionScore: {DataProvider.GameModel.LifetimeDestructionScore}");
    }
}
