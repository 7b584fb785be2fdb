/*
 * Turns the engine's frame callback into the Updated event.
 */
namespace Ironwake.Utils.BattleScene.Update;

/// <summary>Ticks each frame.</summary>
public sealed class PerFrameUpdater : SceneUpdater
{
    protected override void OnFrame() => EmitUpdated();
}
