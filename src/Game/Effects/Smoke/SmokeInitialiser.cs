using Ironwake.Buildables;
using Ironwake.Cruisers.Damage;
using Ironwake.Engine;

namespace Ironwake.Effects.Smoke;

/// <summary>Lets smoke rise from something as it takes damage. It stands beside a <see cref="Smoke"/>.</summary>
public sealed class SmokeInitialiser : SceneComponent
{
    private SmokeEmitter? _smokeEmitter;

    /// <summary>Called at the beginning of each life of the thing.</summary>
    public void Initialise(IDamagable parentDamagable, bool showSmokeWhenDestroyed)
    {
        _smokeEmitter?.DisposeManagedState();
        Smoke smoke = SceneObject.GetRequiredComponent<Smoke>();
        smoke.Initialise();
        _smokeEmitter = new SmokeEmitter(new HealthStateMonitor(parentDamagable), smoke, showSmokeWhenDestroyed);
    }
}
