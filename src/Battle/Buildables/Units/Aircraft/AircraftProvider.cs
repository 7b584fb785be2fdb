using System.Numerics;
using Ironwake.Utils;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Knows where the aircraft of one cruiser patrol. All distances are in metres.</summary>
public class AircraftProvider(Vector2 parentCruiserPosition, Vector2 enemyCruiserPosition, bool isTutorial = false)
{
    private const float SAFE_ZONE_PARENT_CRUISER_OVERLAP = 10;
    private const float SAFE_ZONE_ENEMY_CRUISER_AVOIDANCE = 25;
    private const float SAFE_ZONE_MIN_Y = 10;
    private const float SAFE_ZONE_MAX_Y = 25;
    private const float FIGHTER_PATROL_MARGIN = 5;
    private const float MISSILE_FIGHTER_PATROL_MARGIN = 5;
    private const float BOMBER_PATROL_MARGIN = 10;
    private const float DEATHSTAR_PATROL_MARGIN = 5;
    private const float DEATHSTAR_LAUNCH_HOVER_MARGIN = 1.5f;
    private const float GUNSHIP_PARENT_CRUISER_MARGIN = 5;
    private const float SPY_PLANE_PATROL_MARGIN = 10;
    private const float SPY_SATELLITE_PATROL_MARGIN = 5;
    private const float CRUISING_ALTITUDE_ERROR_MARGIN_IN_M = 1;
    private const float CRUISING_ALTITUDE_TUTORIAL_ADJUSTMENT_IN_M = 4;

    /// <summary>The sky that fighters defend. It ends out of reach of the enemy cruiser's guns.</summary>
    public virtual Rectangle FighterSafeZone => IsEnemyToTheRight
        ? new Rectangle(SafeZoneRearX, SafeZoneFrontX, SAFE_ZONE_MIN_Y, SAFE_ZONE_MAX_Y)
        : new Rectangle(SafeZoneFrontX, SafeZoneRearX, SAFE_ZONE_MIN_Y, SAFE_ZONE_MAX_Y);

    private bool IsEnemyToTheRight => enemyCruiserPosition.X > parentCruiserPosition.X;

    private float SafeZoneRearX => Ahead(parentCruiserPosition.X, -SAFE_ZONE_PARENT_CRUISER_OVERLAP);

    private float SafeZoneFrontX => Ahead(enemyCruiserPosition.X, -SAFE_ZONE_ENEMY_CRUISER_AVOIDANCE);

    public virtual IReadOnlyList<Vector2> BomberPatrolPoints(float cruisingAltitudeInM) => Level(
        isTutorial
            ? cruisingAltitudeInM - CRUISING_ALTITUDE_TUTORIAL_ADJUSTMENT_IN_M
            : FuzzCruisingAltitude(cruisingAltitudeInM, onlyDownwards: true),
        Ahead(parentCruiserPosition.X, BOMBER_PATROL_MARGIN),
        Ahead(enemyCruiserPosition.X, -BOMBER_PATROL_MARGIN));

    public virtual IReadOnlyList<Vector2> GunshipPatrolPoints(float cruisingAltitudeInM) => Level(
        FuzzCruisingAltitude(cruisingAltitudeInM),
        Ahead(parentCruiserPosition.X, GUNSHIP_PARENT_CRUISER_MARGIN),
        (parentCruiserPosition.X + enemyCruiserPosition.X) / 2);

    public virtual IReadOnlyList<Vector2> FighterPatrolPoints(float cruisingAltitudeInM) =>
        AcrossSafeZone(cruisingAltitudeInM, FIGHTER_PATROL_MARGIN);

    public virtual IReadOnlyList<Vector2> MissileFighterPatrolPoints(float cruisingAltitudeInM) =>
        AcrossSafeZone(cruisingAltitudeInM, MISSILE_FIGHTER_PATROL_MARGIN);

    /// <summary>Just clear of the launcher, straight up, and then the two ends of a patrol above the enemy cruiser.</summary>
    public virtual IReadOnlyList<Vector2> DeathstarPatrolPoints(Vector2 position, float cruisingAltitudeInM) =>
    [
        position + new Vector2(0, DEATHSTAR_LAUNCH_HOVER_MARGIN),
        .. Level(
            cruisingAltitudeInM,
            position.X,
            Ahead(enemyCruiserPosition.X, DEATHSTAR_PATROL_MARGIN),
            Ahead(enemyCruiserPosition.X, -DEATHSTAR_PATROL_MARGIN)),
    ];

    public virtual IReadOnlyList<Vector2> SpyPlanePatrolPoints(float cruisingAltitudeInM) => Level(
        cruisingAltitudeInM,
        Ahead(parentCruiserPosition.X, SPY_PLANE_PATROL_MARGIN),
        Ahead(parentCruiserPosition.X, -SPY_PLANE_PATROL_MARGIN));

    /// <summary>Straight up, and then the two ends of a patrol around the middle of the world.</summary>
    public virtual IReadOnlyList<Vector2> SpySatellitePatrolPoints(Vector2 position, float cruisingAltitudeInM) =>
        Level(cruisingAltitudeInM, position.X, Ahead(0, SPY_SATELLITE_PATROL_MARGIN), Ahead(0, -SPY_SATELLITE_PATROL_MARGIN));

    /// <summary>Keeps aircraft of one kind from hiding each other.</summary>
    private static float FuzzCruisingAltitude(float altitudeInM, bool onlyDownwards = false) =>
        RandomGenerator.RangeFromCenter(
            onlyDownwards ? altitudeInM - CRUISING_ALTITUDE_ERROR_MARGIN_IN_M : altitudeInM,
            CRUISING_ALTITUDE_ERROR_MARGIN_IN_M);

    private static Vector2[] Level(float altitudeInM, params float[] xs) => [.. xs.Select(x => new Vector2(x, altitudeInM))];

    private Vector2[] AcrossSafeZone(float altitudeInM, float margin) =>
        Level(FuzzCruisingAltitude(altitudeInM), Ahead(SafeZoneRearX, margin), Ahead(SafeZoneFrontX, -margin));

    private float Ahead(float x, float distance) => IsEnemyToTheRight ? x + distance : x - distance;
}
