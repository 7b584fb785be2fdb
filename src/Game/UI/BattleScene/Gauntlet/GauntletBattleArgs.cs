using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>What the Gauntlet's display shows and steers.</summary>
public sealed record GauntletBattleArgs(
    GauntletRunModel Run,
    Cruiser PlayerCruiser,
    GauntletPlacementService Placement,
    GauntletBattleDirector Director,
    ICameraFocuser CameraFocuser,
    BattleSetting Setting,
    SingleSoundPlayer SoundPlayer);
