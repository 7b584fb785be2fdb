using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Satellites;

/// <summary>Gives satellites the routes that they would have between two cruisers at chosen places.</summary>
internal static class SatelliteRoutes
{
    private static readonly Vector2 LauncherToEnemy = new(30, 0);

    public static BuildableInitialisationArgs Between(this Helper helper, Vector2 own, Vector2 enemy, Faction faction = Faction.Blues) =>
        new(helper, faction, aircraftProvider: new AircraftProvider(own, enemy));

    /// <summary>The blue side of a launcher, whose enemy lies to its right.</summary>
    public static BuildableInitialisationArgs From(this Helper helper, ITarget launcher) =>
        helper.Between(launcher.Position, launcher.Position + LauncherToEnemy);
}
