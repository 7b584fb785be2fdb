using Ironwake.Buildables;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Informator;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.BattleScene;

/// <summary>All that lies over the battle on the screen. Its components are there once it has been initialised.</summary>
public sealed class BattleHud
{
    public required TopPanelInitialiser TopPanelInitialiser { get; init; }

    public required LeftPanelInitialiser LeftPanelInitialiser { get; init; }

    public required RightPanelInitialiser RightPanelInitialiser { get; init; }

    public required NavigationButtonsPanel NavigationButtons { get; init; }

    public required CaptainsNavigationButtonsPanel CaptainsNavigationButtons { get; init; }

    public required ToolTipActivator ToolTipActivator { get; init; }

    /// <summary>Hidden until a battle that pays initialises it.</summary>
    public required BattleCurrencyHud Currency { get; init; }

    public required HelpLabelInitialiser HelpLabelInitialiser { get; init; }

    public TopPanelComponents TopPanel { get; private set; } = null!;

    public LeftPanelComponents LeftPanel { get; private set; } = null!;

    public RightPanelComponents RightPanel { get; private set; } = null!;

    public ItemDetailsManager ItemDetails { get; private set; } = null!;

    public void Initialise(BattleHudArgs args)
    {
        TopPanel = TopPanelInitialiser.Initialise(args);
        LeftPanel = LeftPanelInitialiser.Initialise(args);
        RightPanel = RightPanelInitialiser.Initialise(args);
        ToolTipActivator.Initialise();

        ItemDetails = new ItemDetailsManager(RightPanel.InformatorPanel);
        _ = new UserTargetTracker(ItemDetails.SelectedItem, new UserTargetsColourChanger());
        _ = new BuildableButtonColourController(ItemDetails.SelectedItem, LeftPanel.BuildMenu.BuildableButtons);

        args.UIManager.Initialise(args.PlayerCruiser, args.EnemyCruiser, LeftPanel.BuildMenu, ItemDetails, args.Announcer, args.UISoundPlayer);
        _ = new InformatorDismisser(args.Background, args.UIManager);
    }
}
