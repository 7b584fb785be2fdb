using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>
/// Owns the ticks of a battle. The engine-driven ones are components of the same object: a
/// <see cref="Update.PerFrameUpdater"/>, a <see cref="Update.PhysicsUpdater"/> and a <see cref="Update.SwitchableUpdater"/>.
/// </summary>
public sealed class UpdaterProvider : SceneComponent, IUpdaterProvider
{
    private const float SLOW_UPDATER_INTERVAL_IN_S = 0.1f;
    private const float VERY_SLOW_UPDATER_INTERVAL_IN_S = 0.2f;

    public IUpdater PerFrameUpdater { get; private set; } = null!;

    public IUpdater PhysicsUpdater { get; private set; } = null!;

    public ISwitchableUpdater SwitchableUpdater { get; private set; } = null!;

    public IUpdater SlowUpdater { get; private set; } = null!;

    public IUpdater VerySlowUpdater { get; private set; } = null!;

    public IUpdater BarrelControllerUpdater { get; private set; } = null!;

    /// <summary>Adds a provider with the components that it needs. It is still to be initialised.</summary>
    public static UpdaterProvider AddTo(SceneObject carrier)
    {
        carrier.AddComponent<PerFrameUpdater>();
        carrier.AddComponent<PhysicsUpdater>();
        carrier.AddComponent<SwitchableUpdater>();
        return carrier.AddComponent<UpdaterProvider>();
    }

    public void Initialise()
    {
        PerFrameUpdater = SceneObject.GetRequiredComponent<PerFrameUpdater>();
        PhysicsUpdater = SceneObject.GetRequiredComponent<PhysicsUpdater>();
        SwitchableUpdater = SceneObject.GetRequiredComponent<SwitchableUpdater>();
        SlowUpdater = new MultiFrameUpdater(PhysicsUpdater, TimeIW.Instance, SLOW_UPDATER_INTERVAL_IN_S);
        VerySlowUpdater = new MultiFrameUpdater(PhysicsUpdater, TimeIW.Instance, VERY_SLOW_UPDATER_INTERVAL_IN_S);
        BarrelControllerUpdater = PhysicsUpdater;
    }
}
