using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.Utils.Factories;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class HealthBarTests : HostFixture
{
    [Fact]
    public void AHealthBarFollowsItsOwnerAndHidesWhenAllIsWell()
    {
        TestBuilding building = BuildableTemplates.Create(new TestBuilding());
        building.Activate(Substitute.For<ICruiser>(), Substitute.For<ICruiser>(), new CruiserSpecificFactories());
        building.FinishConstruction();
        HealthBarController healthBar = building.HealthBar;
        SceneObject variantIcon = healthBar.SceneObject.GetChild("VariantIcon");

        building.Transform.Position2D += new Vector2(4, 0);
        Advance(1);
        Assert.Equal((4, false, false), (healthBar.Transform.Position2D.X, healthBar.AreImagesEnabled, variantIcon.IsActive));

        building.TakeDamage(10, null);
        Advance(1);
        Assert.Equal((true, true), (healthBar.AreImagesEnabled, variantIcon.IsActive));
    }
}
