using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene;

/// <summary>What lies over the battle on the screen.</summary>
public interface IBattleHud
{
    /// <summary>There once the display has been initialised.</summary>
    IBuildMenu BuildMenu { get; }

    /// <summary>Says that the player has as many units as there may be.</summary>
    IStageObject PopLimitReachedFeedback { get; }

    void Initialise(BattleHudArgs args);
}
