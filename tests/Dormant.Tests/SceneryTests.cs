using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Tests;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class SceneryTests : HostFixture
{
    [Fact]
    public void AHouseFallsToRuinsAndStopsBeingATarget()
    {
        SceneObject root = Host.Scenes.Active.Create("House");
        SceneObject whole = root.AddChild("Whole");
        whole.AddComponent(new BoxShape(new Vector2(3, 2)));
        SceneObject ruins = root.AddChild("Ruins");
        CivBuilding house = root.AddComponent(new CivBuilding(whole, ruins));
        Assert.Equal((new Vector2(3, 2), false), (house.Size, ruins.IsActive));

        int losses = 0;
        house.Destroyed += (_, _) => losses++;
        house.TakeDamage(60, null);
        house.TakeDamage(60, null);
        house.TakeDamage(60, null);
        Advance(15);

        Assert.Equal((1, false, true), (losses, whole.IsActive, ruins.IsActive));
    }

    [Theory]
    [InlineData(25, 150)]
    [InlineData(-25, 100)]
    public void AWeakSpotMakesHitsWorse(float additionalDamage, float damage)
    {
        SceneComponent hull = Substitute.For<SceneComponent, ICruiser>();
        ICruiser cruiser = (ICruiser)hull;
        SceneObject root = Host.Scenes.Active.Create("Cruiser");
        root.AddComponent(hull);
        ITarget core = root.AddChild("Core").AddComponent(new Core(additionalDamage, damageMultiplier: 2)).Target;

        core.TakeDamage(50, null);
        cruiser.Received().TakeDamage(damage, null);

        ITarget? lost = null;
        core.Destroyed += (_, e) => lost = e.DestroyedTarget;
        cruiser.Destroyed += Raise.EventWith(new DestroyedEventArgs(cruiser));
        Assert.Same(core, lost);
    }
}
