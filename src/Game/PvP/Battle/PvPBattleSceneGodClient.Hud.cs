using Ironwake.PvP.Heckles;
using Ironwake.PvP.Matchplay;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.Utils.Factories;

namespace Ironwake.PvP.Battle;

// What lies over the battle on the screen.
public sealed partial class PvPBattleSceneGodClient
{
    public required PvPHud OnlineHud { get; init; }

    public required PvPHeckleMessageManager Heckles { get; init; }

    private static CaptainPresentation Present(MatchPlayerData player) => Present(player.Name.Value, CaptainOf(player));

    private void SetUpHud()
    {
        BattleHudArgs args = CreateHudArgs(Present(_record.GetPlayer(Team)), Present(_record.Opponent), giveUp: _ => GiveUp());
        Hud.Initialise(args with { CanChangeSpeed = false });
        OnlineHud.HecklePanel.Initialise(args.UISoundPlayer, UIManager, Hud.ItemDetails, args.Background, Heckles.SendHeckle);
        OnlineHud.Captains.Watch(PlayerCruiser);
        OnlineHud.Captains.Watch(EnemyCruiser);
    }

    /// <summary>The battle is over, and the player only watches.</summary>
    private void CloseControls()
    {
        // First, for the menu gives the camera back when it closes.
        Hud.RightPanel.MainMenuManager.DismissMenu();
        Permitters.NavigationFilter.IsMatch = false;
        FactoryProvider.Sound.PrioritisedSoundPlayer.Enabled = false;
        UIManager.HideCurrentlyShownMenu();
        UIManager.HideItemDetails();
        Components.TargetIndicator.Hide();
        SceneHelper.BuildingCategoryPermitter.AllowNoCategories();
    }
}
