using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Gauntlet;

/// <summary>Puts the units of the waves into the battle, complete, somewhere beyond the boss's berth.</summary>
public sealed class GauntletEnemyWaveSpawner(Cruiser aiCruiser, SeededRandom random)
{
    private readonly float _healthShare = GauntletTuning.Current.WaveHealthShare;

    public void Spawn(UnitKey key)
    {
        IBuildableWrapper<IUnit> template = PrefabFactory.GetUnitWrapperPrefab(key);
        Vector2 place = new(
            Between(GauntletWaveComposition.SpawnXMin, GauntletWaveComposition.SpawnXMax),
            key.UnitCategory == UnitCategory.Aircraft
                ? Between(GauntletWaveComposition.AirSpawnYMin, GauntletWaveComposition.AirSpawnYMax)
                : Constants.WATER_LINE + template.Buildable.YSpawnOffset);
        Unit unit = GauntletWaveComposition.IsTreasureCarrier(key)
            ? ReadyUnits.LaunchCopy((Unit)PrefabFactory.CreateUnit(template), place, aiCruiser)
            : ReadyUnits.Launch(template.Buildable, place, aiCruiser);
        unit.OverrideMaxHealthAndFill(_healthShare * unit.MaxHealth);
    }

    private float Between(float min, float max) => (float)(min + (max - min) * random.NextDouble());
}
