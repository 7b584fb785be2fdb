using Ironwake.Buildables;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Sound.Players;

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

/// <summary>Slides the informator's second panel in and out, and looks chosen while that is in.</summary>
public sealed class ExtendInformatorButtonController : CanvasGroupButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, SlidingPanel extendedPanel)
    {
        Initialise(soundPlayer, Toggle);
        extendedPanel.State.ValueChanged += (_, _) => IsSelected = extendedPanel.State.Value == PanelState.Shown;

        void Toggle()
        {
            bool wasHidden = extendedPanel.TargetState == PanelState.Hidden;
            extendedPanel.TargetState = wasHidden ? PanelState.Shown : PanelState.Hidden;
            IsSelected = wasHidden;
        }
    }
}

/// <summary>Lets a tap on sky or sea drop the selection.</summary>
public sealed class InformatorDismisser
{
    public InformatorDismisser(IClickableEmitter background, UIManager uiManager) =>
        background.Clicked += (_, _) => uiManager.HideItemDetails();
}
