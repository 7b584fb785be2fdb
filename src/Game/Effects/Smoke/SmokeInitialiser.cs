using Ironwake.Buildables;
using Ironwake.Engine;

namespace Ironwake.Effects.Smoke;

/// <summary>Lets smoke rise from something as it takes damage.</summary>
public class SmokeInitialiser : SceneComponent
{
    public virtual void Initialise(IDamagable parentDamagable, bool showSmokeWhenDestroyed) { }
}
