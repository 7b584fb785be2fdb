using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>Shows the picture of a victory or that of a defeat.</summary>
public sealed class PostBattleBackgroundController : SceneComponent
{
    public required SceneObject Victory { get; init; }

    public required SceneObject Defeat { get; init; }

    public void Initialise(bool isVictory)
    {
        Victory.IsActive = isVictory;
        Defeat.IsActive = !isVictory;
    }
}
