using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene;

/// <summary>The drones, and what they can be set to build.</summary>
public sealed class LeftPanelInitialiser
{
    public required DronesPanelInitialiser DronesPanelInitialiser { get; init; }

    public required BuildMenuInitialiser BuildMenuInitialiser { get; init; }

    public required SceneObject PopLimitReachedFeedback { get; init; }

    public LeftPanelComponents Initialise(BattleHudArgs args)
    {
        IHighlightable drones = DronesPanelInitialiser.Initialise(args.PlayerCruiser.Status);
        BuildMenu buildMenu = BuildMenuInitialiser.Initialise(args);

        // The Gauntlet shows its hand of cards in the menu's place.
        BuildMenuInitialiser.SceneObject.IsActive = ApplicationModel.Mode != GameMode.Gauntlet;
        return new LeftPanelComponents(drones, buildMenu, new StageObjectIW(PopLimitReachedFeedback));
    }
}

/// <summary>What the rest of the battle needs of drones and build menus.</summary>
/// <param name="PopLimitReachedFeedback">Says that the player has as many units as there may be.</param>
public sealed record LeftPanelComponents(
    IHighlightable NumberOfDronesHighlightable, BuildMenu BuildMenu, IStageObject PopLimitReachedFeedback);
