using Ironwake.Effects;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Scenes.Test.Effects.Explosions;

/// <summary>Sets off an explosion where it lies, and again whenever it has ended.</summary>
internal sealed class ExplosionLoop
{
    private readonly ExplosionController _controller;
    private readonly IPoolable<Vector3> _explosion;

    /// <param name="schedule">Decides when the next one follows.</param>
    public ExplosionLoop(ExplosionController controller, Action<Action> schedule)
    {
        _controller = controller;
        _explosion = controller.Initialise();
        _explosion.Deactivated += (_, _) => schedule(ActivateExplosion);
        ActivateExplosion();
    }

    public int NumOfActivations { get; private set; }

    private void ActivateExplosion()
    {
        NumOfActivations++;
        _explosion.Activate(_controller.Transform.Position);
    }
}
