/*
 * Sends one aircraft along its patrol points and destroys it after a short flight, while a second
 * aircraft and the turrets belong to the Reds. Setup configures each aircraft before its Begin
 * call.
 */
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>An aircraft is shot down, and its wreck falls past another one and onto turrets.</summary>
internal sealed class AircraftDestroyedTestGod : TestGodBase
{
    private const float FlightInS = 2;

    public required TestAircraftController AircraftToDestroy { get; init; }
    public required TestAircraftController BlockingAircraft { get; init; }
    public required List<Vector2> PatrolPoints { get; init; }

    /// <summary>
    /// Damage equal to the full health is enough even for an undamaged aircraft.
    /// </summary>
    public void DestroyAircraft() => AircraftToDestroy.TakeDamage(AircraftToDestroy.MaxHealth, damageSource: null);

    protected override void Setup(Helper helper)
    {
        AircraftToDestroy.PatrolPoints = PatrolPoints;
        Begin(AircraftToDestroy);
        // Counted from Setup, so the aircraft has two seconds under way before it is hit.
        helper.Deferrer!.Defer(DestroyAircraft, FlightInS);

        BlockingAircraft.UseDummyMovementController = true;
        Begin(BlockingAircraft, Faction.Reds);
        foreach (TurretController turret in All<TurretController>())
            Begin(turret, Faction.Reds);
    }
}
