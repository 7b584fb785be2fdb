using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine.Drawing;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene;

/// <summary>What the battle's display shows and steers. The player may lie on either side.</summary>
public sealed record BattleHudArgs
{
    public required Cruiser PlayerCruiser { get; init; }

    public required ICruiser EnemyCruiser { get; init; }

    public required CaptainPresentation PlayerCaptain { get; init; }

    public required CaptainPresentation EnemyCaptain { get; init; }

    /// <summary>What the build menus offer.</summary>
    public required Loadout Loadout { get; init; }

    /// <summary>What they don't offer in this battle, though the loadout has it.</summary>
    public BuildingKey? WithheldBuilding { get; init; }

    public required UIManager UIManager { get; init; }

    public required ButtonVisibilityFilters Filters { get; init; }

    public required PlayerCruiserFocusHelper FocusHelper { get; init; }

    /// <summary>Knows the target that the player has chosen.</summary>
    public required IUserChosenTargetHelper TargetHelper { get; init; }

    /// <summary>Says why a button does nothing.</summary>
    public required IPrioritisedSoundPlayer Announcer { get; init; }

    public required SingleSoundPlayer UISoundPlayer { get; init; }

    public required NavigationPermitterManager NavigationPermitterManager { get; init; }

    /// <summary>Reports taps on sky and sea.</summary>
    public required IClickableEmitter Background { get; init; }

    /// <summary>Ends the battle as lost. It is told whether the player wants to fight it again.</summary>
    public required Action<bool> GiveUp { get; init; }

    /// <summary>False where time isn't the player's to command: there are no speed buttons, and the menu stops nothing.</summary>
    public bool CanChangeSpeed { get; init; } = true;
}

/// <summary>Who commands a cruiser, as the top of the screen shows it.</summary>
public sealed record CaptainPresentation(string Name, Sprite? Portrait);
