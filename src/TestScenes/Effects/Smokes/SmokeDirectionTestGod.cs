using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Effects.Smokes;

/// <summary>Drone stations at their last health. Their smoke must rise, however they lean.</summary>
internal sealed class SmokeDirectionTestGod : TestGodBase
{
    protected override void Setup(Helper helper)
    {
        foreach (DroneStation station in All<DroneStation>())
            Begin(station).CompletedBuildable += (_, _) => station.TakeDamage(station.Health - 1, damageSource: null);
    }
}
