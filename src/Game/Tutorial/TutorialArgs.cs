using Ironwake.Cruisers;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Threading;

namespace Ironwake.Tutorial;

/// <summary>All of a battle that the tutorial points at or steers.</summary>
/// <param name="Deferrer">Waits in game time.</param>
public sealed record TutorialArgs(
    ICruiser PlayerCruiser,
    ICruiser AICruiser,
    TutorialHelper TutorialProvider,
    IDeferrer Deferrer,
    CameraComponents CameraComponents,
    BattleHud Hud,
    UIManager UIManager,
    GameEndMonitor GameEndMonitor);
