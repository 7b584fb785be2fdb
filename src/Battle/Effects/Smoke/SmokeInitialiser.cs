using Ironwake.Buildables;
using Ironwake.Cruisers.Damage;
using Ironwake.Engine;

namespace Ironwake.Effects.Smoke;

/// <summary>Lets smoke rise from something as it takes damage. It stands beside a <see cref="Smoke"/>.</summary>
public sealed class SmokeInitialiser : SceneComponent
{
    private SmokeEmitter? _smokeEmitter;

    /// <summary>Called when the thing is complete, in each of its lives.</summary>
    public void Initialise(IDamagable parentDamagable, bool showSmokeWhenDestroyed)
    {
        Release();
        Smoke smoke = SceneObject.GetRequiredComponent<Smoke>();
        smoke.Initialise();
        _smokeEmitter = new SmokeEmitter(new HealthStateMonitor(parentDamagable), smoke, showSmokeWhenDestroyed);
    }

    /// <summary>Stops following the health, which is low again while a used thing is built anew.</summary>
    public void Release()
    {
        _smokeEmitter?.DisposeManagedState();
        _smokeEmitter = null;
    }
}
