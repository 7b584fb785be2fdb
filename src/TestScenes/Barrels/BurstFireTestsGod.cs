using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

namespace Ironwake.Scenes.Test.Barrels;

/// <summary>Each barrel fires its bursts at a point of its own.</summary>
internal sealed class BurstFireTestsGod : TestGodBase
{
    public required IReadOnlyList<(BarrelController Barrel, SceneObject Target)> Pairs { get; init; }

    protected override async Task SetupAsync(Helper helper)
    {
        foreach ((BarrelController barrel, SceneObject target) in Pairs)
            await AimAt(barrel, new NonSceneBehaviourTarget { Position = target.Transform.Position2D });
    }
}
