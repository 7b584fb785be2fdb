using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Panels;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>The panel on which the open build menu slides in.</summary>
public sealed class SelectorPanelController : SlidingPanel
{
    public required DismissSelectorPanelButtonController DismissButton { get; init; }

    public void Initialise(BattleHudArgs args)
    {
        Initialise();
        DismissButton.Initialise(args.UISoundPlayer, args.UIManager, args.Filters.DismissButtonVisibilityFilter);
    }
}
