using System.Numerics;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Gauntlet;

/// <summary>Launches the player's unit cards from far astern, as long as there is room for them.</summary>
public sealed class GauntletUnitSpawner(Cruiser playerCruiser)
{
    private static readonly Vector2 NavalSpawnPoint = new(-55, Constants.WATER_LINE);
    private static readonly Vector2 AircraftSpawnPoint = new(-55, 8);

    public bool CanSpawnUnit(UnitKey key) =>
        playerCruiser.UnitMonitor.AliveUnits.Count(unit => unit.Category == key.UnitCategory)
        < (key.UnitCategory == UnitCategory.Naval ? GauntletConstants.PlayerShipCap : GauntletConstants.PlayerAircraftCap);

    public void Spawn(UnitKey key)
    {
        IUnit template = PrefabFactory.GetUnitWrapperPrefab(key).Buildable;
        ReadyUnits.Launch(
            template, key.UnitCategory == UnitCategory.Naval ? NavalSpawnPoint + new Vector2(0, template.YSpawnOffset) : AircraftSpawnPoint, playerCruiser);
    }
}
