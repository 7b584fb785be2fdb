using Ironwake.UI.BattleScene.Informator;
using Ironwake.UI.BattleScene.MainMenu;

namespace Ironwake.UI.BattleScene;

/// <summary>The informator, the speed buttons and the menu.</summary>
public sealed class RightPanelInitialiser
{
    public required InformatorPanelController Informator { get; init; }

    public required SpeedPanelController SpeedPanel { get; init; }

    public required ModalMenuController ModalMenu { get; init; }

    public required MainMenuButtonController MainMenuButton { get; init; }

    /// <summary>Hidden, unless the battle is given help labels.</summary>
    public required HelpButton HelpButton { get; init; }

    public RightPanelComponents Initialise(BattleHudArgs args)
    {
        Informator.Initialise(args);

        // Hiding the buttons isn't enough: their keys work for as long as they are switched on.
        SpeedComponents speed = SpeedPanel.Initialise(
            args.UISoundPlayer, args.CanChangeSpeed ? args.Filters.SpeedButtonsEnabledFilter : new StaticBroadcastingFilter(isMatch: false));
        SpeedPanel.SceneObject.IsActive = args.CanChangeSpeed;

        MainMenuManager mainMenuManager = new(args.NavigationPermitterManager, ModalMenu, args.GiveUp);
        ModalMenu.Initialise(args, mainMenuManager, args.CanChangeSpeed ? speed : null);
        MainMenuButton.Initialise(args.UISoundPlayer, mainMenuManager);

        return new RightPanelComponents(Informator, mainMenuManager, ModalMenu, speed, HelpButton);
    }
}

/// <summary>What the rest of the battle needs of informator, speed and menu.</summary>
public sealed record RightPanelComponents(
    InformatorPanelController InformatorPanel,
    IMainMenuManager MainMenuManager,
    ModalMenuController MainMenu,
    SpeedComponents SpeedComponents,
    HelpButton HelpButton);
