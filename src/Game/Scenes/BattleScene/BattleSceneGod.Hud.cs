using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene.Sandbox;
using Ironwake.UI.BattleScene;
using Ironwake.Utils.BattleScene.Lifetime;

namespace Ironwake.Scenes.BattleScene;

// What lies over the battle on the screen, and what is selected in it.
public sealed partial class BattleSceneGod
{
    private BattleHudArgs _hudArgs = null!;

    private void SetUpHud()
    {
        GameModel game = DataProvider.GameModel;
        _hudArgs = CreateHudArgs(
            Present(game.PlayerName, game.PlayerLoadout.CurrentCaptain),
            Present(EnemyCaptainName, Setting.EnemyCaptain),
            giveUp: DesignerSandbox.IsActive ? DesignerSandbox.Leave : retryLevel => CompletionHandler.CompleteBattle(wasVictory: false, retryLevel));

        Hud.Initialise(_hudArgs with
        {
            // A boss isn't to be had for a single missile.
            WithheldBuilding = AICruiser.IsCruiser ? null : StaticPrefabKeys.Buildings.NukeLauncher,
        });

        _ = new LifetimeManager(SceneObject.AddComponent<LifetimeEventBroadcaster>(), Hud.RightPanel.MainMenuManager);
        if (!ApplicationModel.IsTutorial && !DesignerSandbox.IsActive)
            Hud.Currency.Initialise();
    }
}
