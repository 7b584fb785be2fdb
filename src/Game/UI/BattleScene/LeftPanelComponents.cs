using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene;

/// <summary>What the rest of the battle needs of drones and build menus.</summary>
/// <param name="PopLimitReachedFeedback">Says that the player has as many units as there may be.</param>
public sealed record LeftPanelComponents(
    IHighlightable NumberOfDronesHighlightable, BuildMenu BuildMenu, IStageObject PopLimitReachedFeedback);
