/*
 * Starts each aircraft on patrol points laid around the spot where it was placed, then starts the
 * turret for the reds, whose barrel should stay without a target.
 */
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>Satellites fly within a turret's reach.</summary>
internal sealed class AntiAirTurretIgnoresSatellitesTestGod : TestGodBase
{
    protected override void Setup(Helper helper)
    {
        foreach (AircraftController aircraft in All<AircraftController>())
        {
            // An aircraft placed at (4, 8) gets the points (4, 8), (1, 9) and (7, 9).
            Vector2 place = aircraft.Position;
            helper.InitialiseUnit(aircraft, aircraftProvider: helper.CreateAircraftProvider(
                spySatellitePatrolPoints: [place, place + new Vector2(-3, 1), place + new Vector2(3, 1)]));
            aircraft.StartConstruction();
        }

        Begin(Find<TurretController>(), Faction.Reds);
    }
}
