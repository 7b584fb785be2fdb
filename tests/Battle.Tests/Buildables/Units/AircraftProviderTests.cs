/*
 * Checks the patrol routes and the fighter zone that AircraftProvider derives from two cruiser
 * positions, 35 to either side of x = 0. Both sides share one set of expected routes, because each
 * x is multiplied by side before it is compared.
 */
using System.Numerics;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Tests.Buildables.Units;

public sealed class AircraftProviderTests
{
    private const float Altitude = 20;

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void RoutesAndZoneAreMirroredForTheRightCruiser(float side)
    {
        AircraftProvider provider = new(new Vector2(-35 * side, 0), new Vector2(35 * side, 0));
        Vector2 launcher = new(-30 * side, 2);

        Assert.Equal([-25, 25], Xs(provider.BomberPatrolPoints(Altitude)));
        Assert.Equal([-30, 0], Xs(provider.GunshipPatrolPoints(Altitude)));
        Assert.Equal([-40, 5], Xs(provider.FighterPatrolPoints(Altitude)));
        Assert.Equal([-40, 5], Xs(provider.MissileFighterPatrolPoints(Altitude)));
        Assert.Equal([-25, -45], Xs(provider.SpyPlanePatrolPoints(Altitude)));
        Assert.Equal([-30, -30, 40, 30], Xs(provider.DeathstarPatrolPoints(launcher, Altitude)));
        Assert.Equal([-30, 5, -5], Xs(provider.SpySatellitePatrolPoints(launcher, Altitude)));
        // Mirroring negates the two x bounds and swaps them, so -45 to 10 becomes -10 to 45, while
        // 10 to 25 stays as it is.
        Assert.Equal(side > 0 ? new Rectangle(-45, 10, 10, 25) : new Rectangle(-10, 45, 10, 25), provider.FighterSafeZone);

        float[] Xs(IEnumerable<Vector2> route) => [.. route.Select(point => point.X * side)];
    }

    [Theory]
    [InlineData(false, 18, 20)]
    [InlineData(true, 16, 16)]
    public void BombersFlyLevelAndNeverAboveTheirAltitude(bool isTutorial, float lowest, float highest)
    {
        AircraftProvider provider = new(new Vector2(-35, 0), new Vector2(35, 0), isTutorial);

        // A single distinct height proves a route level. Heights may vary between calls, so fifty
        // routes are tried.
        for (int i = 0; i < 50; i++)
            Assert.InRange(Assert.Single(provider.BomberPatrolPoints(Altitude).Select(point => point.Y).Distinct()), lowest, highest);
    }
}
