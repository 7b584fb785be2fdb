using Ironwake.Buildables.Buildings.Factories.Spawning;
using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>Makes ships in the water before it.</summary>
public sealed class NavalFactory(BuildingSettings settings) : Factory(settings)
{
    public override UnitCategory UnitCategory => UnitCategory.Naval;

    protected override IUnitSpawnPositionFinder CreateSpawnPositionFinder() => new NavalFactorySpawnPositionFinder(this);
}
