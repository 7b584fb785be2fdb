using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>Makes a new explosion in every frame, so that their pool only grows.</summary>
internal sealed class ExplosionPerformanceTestGod : TestGodBase
{
    private const float SpawnRadiusXInM = 8;
    private const float SpawnRadiusYInM = 5;

    protected override void OnFrame() => PrefabFactory.CreateExplosion(ExplosionType.FlakExplosion).Activate(new Vector3(
        RandomGenerator.Range(-SpawnRadiusXInM, SpawnRadiusXInM), RandomGenerator.Range(-SpawnRadiusYInM, SpawnRadiusYInM), 0));
}
