using Ironwake.Buildables;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Filters;
using Ironwake.UI.Panels;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>The panel that describes what is selected, and takes orders for it.</summary>
public sealed class InformatorPanelController : SlidingPanel
{
    public required DismissInformatorButtonController DismissButton { get; init; }

    public required BuildingDetailsController BuildingDetails { get; init; }

    public required UnitDetailsController UnitDetails { get; init; }

    public required CruiserDetailsController CruiserDetails { get; init; }

    /// <summary>Says more, for those who ask.</summary>
    public required SlidingPanel ExtendedPanel { get; init; }

    public required InformatorButtons Buttons { get; init; }

    public void Initialise(BattleHudArgs args)
    {
        Initialise();
        ExtendedPanel.Initialise();
        Buttons.Initialise(args, ExtendedPanel);
        DismissButton.Initialise(args.UISoundPlayer, args.UIManager, new StaticBroadcastingFilter(isMatch: true));
    }

    public void Show(ITarget item)
    {
        Show();
        Buttons.SelectedItem = item;
    }

    public override void Hide()
    {
        base.Hide();
        ExtendedPanel.Hide();
    }
}
