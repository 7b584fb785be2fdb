using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Filters;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene;

namespace Ironwake.UI.BattleScene;

/// <summary>What the battle's display shows and steers.</summary>
public sealed record BattleHudArgs
{
    public required ICruiser PlayerCruiser { get; init; }

    public required ICruiser AICruiser { get; init; }

    /// <summary>What the build menus offer.</summary>
    public required Loadout Loadout { get; init; }

    public required UIManager UIManager { get; init; }

    public required IBroadcastingFilter<BuildingCategory> CategoryFilter { get; init; }

    public required IPlayerCruiserFocusHelper FocusHelper { get; init; }

    /// <summary>Says why a button does nothing.</summary>
    public required IPrioritisedSoundPlayer Announcer { get; init; }

    public required BattleCompletionHandler CompletionHandler { get; init; }
}
