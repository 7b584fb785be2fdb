using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.Tests.UI;

public sealed class BuildableFiguresTests
{
    private static readonly BuildableFigures Boat = BuildableFigures.Of(new BuildableDisplayEntry("", "")
    {
        DronesRequired = 3,
        BuildTimeInS = 41,
        MaxHealth = 200,
        DamageCapabilities = [new(7, [TargetType.Ships, TargetType.Cruiser]), new(3, [TargetType.Ships, TargetType.Cruiser])],
    });

    [Fact]
    public void AUnitThatFightsShipsHasNoRowForCruisers() =>
        Assert.Equal((10, 0, 61), (Boat.CruiserDamage, Boat.AsUnit().CruiserDamage, (int)Boat.ShownBuildTime));

    [Fact]
    public void AVariantMultipliesHealthAndDamageAsTheBattleDoes()
    {
        BuildableFigures variant = Boat.With(new StatVariant { MaxHealthMultiplier = 2, DamagePerSMultiplier = 1.5f, DroneNum = 1 });

        Assert.Equal((400, 15, 0, 4), (variant.MaxHealth, variant.ShipDamage, variant.AirDamage, variant.Drones));
    }
}
