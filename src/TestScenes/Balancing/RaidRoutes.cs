using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>Leads also those aircraft over the enemy's guns that keep away from them in a battle, each at its own height.</summary>
internal sealed class RaidRoutes(Vector2 home, Vector2 enemy) : AircraftProvider(home, enemy)
{
    private readonly Vector2 _home = home;
    private readonly Vector2 _enemy = enemy;

    public override IReadOnlyList<Vector2> GunshipPatrolPoints(float cruisingAltitudeInM) => Overfly(cruisingAltitudeInM);

    public override IReadOnlyList<Vector2> FighterPatrolPoints(float cruisingAltitudeInM) => Overfly(cruisingAltitudeInM);

    public override IReadOnlyList<Vector2> MissileFighterPatrolPoints(float cruisingAltitudeInM) => Overfly(cruisingAltitudeInM);

    public override IReadOnlyList<Vector2> SpyPlanePatrolPoints(float cruisingAltitudeInM) => Overfly(cruisingAltitudeInM);

    private Vector2[] Overfly(float altitudeInM) => [new((_home.X + _enemy.X) / 2, altitudeInM), new(_enemy.X, altitudeInM)];
}
