using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Kamikaze;

/// <summary>A kamikaze signal that takes a factory for the enemy cruiser.</summary>
internal abstract class KamikazeTestGodBase : TestGodBase
{
    public Factory Target => field ??= Find<Factory>();

    public List<AircraftController> Aircraft => field ??= All<AircraftController>();

    private KamikazeSignal Signal => field ??= Find<KamikazeSignal>();

    protected override void Setup(Helper helper)
    {
        ICruiser enemyCruiser = helper.CreateCruiser(Begin(Target).SceneObject).Compute(cruiser => cruiser.IsDestroyed, _ => Target.IsDestroyed);
        Target.Destroyed += (_, e) => enemyCruiser.Raise(nameof(ITarget.Destroyed), e);
        helper.InitialiseBuilding(Signal, enemyCruiser: enemyCruiser);
        foreach (AircraftController aircraft in Aircraft)
            Begin(aircraft);
    }

    protected void Kamikaze() => Signal.StartConstruction();
}
