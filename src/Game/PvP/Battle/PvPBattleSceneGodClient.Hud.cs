using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine.Animation;
using Ironwake.PvP.Matchplay;
using Ironwake.UI.BattleScene;
using Ironwake.Utils;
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

/// <summary>What the display of an online battle has beyond that of any battle.</summary>
public sealed record PvPHud(PvPHecklePanelController HecklePanel, PvPCaptainExoHUDController Captains, PvPMessageBox MessageBox);

/// <summary>The moods of the two captains' portraits. They are shown on this device only.</summary>
public sealed record PvPCaptainExoHUDController(Animator LeftAnimator, Animator RightAnimator)
{
    public const string Happy = "happy";
    public const string Angry = "angry";
    public const string Taunt = "taunt";

    /// <summary>Lets both captains take note of that side's losses, for as long as the battle lasts.</summary>
    public void Watch(ICruiser cruiser)
    {
        cruiser.Destroyed += (_, _) => ReactToLoss(cruiser);
        cruiser.BuildingMonitor.BuildingDestroyed += (_, e) => ReactToLoss(e.DestroyedBuilding);
        cruiser.UnitMonitor.UnitDestroyed += (_, e) => ReactToLoss(e.DestroyedUnit);
    }

    public void DoLeftHappy() => LeftAnimator.SetTrigger(Happy);

    public void DoLeftAngry() => LeftAnimator.SetTrigger(Angry);

    public void DoLeftTaunt() => LeftAnimator.SetTrigger(Taunt);

    public void DoRightHappy() => RightAnimator.SetTrigger(Happy);

    public void DoRightAngry() => RightAnimator.SetTrigger(Angry);

    public void DoRightTaunt() => RightAnimator.SetTrigger(Taunt);

    private void ReactToLoss(ITarget lost)
    {
        // What leaves with health left is no loss, and aircraft fall too often to be worth a look.
        if (!lost.IsDestroyed || lost.TargetType is not (TargetType.Cruiser or TargetType.Buildings or TargetType.Ships))
            return;

        (Animator loser, Animator winner) = lost.Faction == Faction.Blues ? (LeftAnimator, RightAnimator) : (RightAnimator, LeftAnimator);
        winner.SetTrigger(lost.TargetType == TargetType.Cruiser || RandomGenerator.NextBool ? Happy : Taunt);
        loser.SetTrigger(Angry);
    }
}
