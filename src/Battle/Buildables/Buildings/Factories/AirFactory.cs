using Ironwake.Buildables.Buildings.Factories.Spawning;
using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>Makes aircraft above itself.</summary>
public sealed class AirFactory(BuildingSettings settings) : Factory(settings)
{
    public override UnitCategory UnitCategory => UnitCategory.Aircraft;

    protected override IUnitSpawnPositionFinder CreateSpawnPositionFinder() => new AirFactorySpawnPositionFinder(this);
}
