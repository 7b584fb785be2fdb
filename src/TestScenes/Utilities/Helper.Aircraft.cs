/*
 * Builds an aircraft provider whose patrol points and fighter zone are fixed in advance, so that a
 * scene can say where aircraft fly. CreateAircraftProvider replaces each route left out with a
 * default and hands the lot to FixedRoutes, whose overrides give the lists back unchanged. The
 * result takes effect when it is passed on, through InitialiseUnit or CreateSide for example.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Scenes.Test.Utilities;

// Where aircraft fly.
internal sealed partial class Helper
{
    /// <summary>
    /// The default for bombers and gunships alike. The array itself is handed out, not a copy, so
    /// changing its points would change the route for each provider that uses it.
    /// </summary>
    private static readonly Vector2[] LowRoute = [new(0, 1), new(0, 4)];
    private static readonly Vector2[] FighterRoute = [new(0, 0), new(3, 10)];
    /// <summary>
    /// Spy satellites get these three points by default; the deathstar gets them and (0, 40) after
    /// them, four in all.
    /// </summary>
    private static readonly Vector2[] SatelliteRoute = [new(0, 10), new(0, 20), new(0, 30)];
    private static readonly Rectangle Everywhere = new(-float.MaxValue, float.MaxValue, -float.MaxValue, float.MaxValue);

    /// <summary>Routes that depend on no cruiser and no altitude. Without a zone, fighters defend the whole sky.</summary>
    public AircraftProvider CreateAircraftProvider(
        IReadOnlyList<Vector2>? bomberPatrolPoints = null,
        IReadOnlyList<Vector2>? gunshipPatrolPoints = null,
        IReadOnlyList<Vector2>? fighterPatrolPoints = null,
        IReadOnlyList<Vector2>? deathstarPatrolPoints = null,
        IReadOnlyList<Vector2>? spySatellitePatrolPoints = null,
        IReadOnlyList<Vector2>? missileFighterPatrolPoints = null,
        Rectangle? fighterSafeZone = null) => new FixedRoutes(
        bomberPatrolPoints ?? LowRoute,
        gunshipPatrolPoints ?? LowRoute,
        fighterPatrolPoints ?? FighterRoute,
        deathstarPatrolPoints ?? [.. SatelliteRoute, new(0, 40)],
        spySatellitePatrolPoints ?? SatelliteRoute,
        missileFighterPatrolPoints ?? FighterRoute,
        fighterSafeZone ?? Everywhere);

    /// <summary>
    /// The base class wants the positions of two cruisers and gets their usual places, (-35, 0) and
    /// (35, 0). The overridden routes and zone do not depend on them.
    /// </summary>
    private sealed class FixedRoutes(
        IReadOnlyList<Vector2> bomber,
        IReadOnlyList<Vector2> gunship,
        IReadOnlyList<Vector2> fighter,
        IReadOnlyList<Vector2> deathstar,
        IReadOnlyList<Vector2> spySatellite,
        IReadOnlyList<Vector2> missileFighter,
        Rectangle safeZone) : AircraftProvider(new Vector2(-CruiserOffsetInM, 0), new Vector2(CruiserOffsetInM, 0))
    {
        public override Rectangle FighterSafeZone => safeZone;

        public override IReadOnlyList<Vector2> BomberPatrolPoints(float cruisingAltitudeInM) => bomber;

        public override IReadOnlyList<Vector2> GunshipPatrolPoints(float cruisingAltitudeInM) => gunship;

        public override IReadOnlyList<Vector2> FighterPatrolPoints(float cruisingAltitudeInM) => fighter;

        public override IReadOnlyList<Vector2> MissileFighterPatrolPoints(float cruisingAltitudeInM) => missileFighter;

        /// <summary>
        /// The position is ignored as well as the altitude, so two satellites in different places
        /// get the same points.
        /// </summary>
        public override IReadOnlyList<Vector2> DeathstarPatrolPoints(Vector2 position, float cruisingAltitudeInM) => deathstar;

        public override IReadOnlyList<Vector2> SpySatellitePatrolPoints(Vector2 position, float cruisingAltitudeInM) => spySatellite;
    }
}
