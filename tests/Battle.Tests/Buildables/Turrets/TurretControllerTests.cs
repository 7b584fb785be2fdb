/*
 * Takes one turret with two equal guns through two lives and checks when it may hit. In each life
 * Activate puts it under construction, FinishConstruction lets it fire and Destroy silences it.
 * The target's hit count runs on across both lives, so each check compares it with an earlier
 * reading.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Projectiles;
using NSubstitute;

namespace Ironwake.Tests.Buildables.Turrets;

public sealed class TurretControllerTests : TurretFixture
{
    private readonly BarrelSettings _gun = new()
    {
        Turret = new TurretSettings
        {
            FireRatePerS = 2, RangeInM = 20, AttackCapabilities = [TargetType.Ships], TurretRotateSpeedInDegrees = 90,
        },
        Projectile = new ProjectileStats { Damage = 10, MaxVelocityInMPerS = 40 },
    };

    [Fact]
    public void ATurretFightsFromItsCompletionToItsEndAndAgain()
    {
        TurretController turret = new(new BuildingSettings
        {
            KeyName = "ShipTurret",
            MaxHealth = 100,
            NumOfDronesRequired = 2,
            BuildTimeInS = 5,
            Category = BuildingCategory.Defence,
            SlotType = SlotType.Deck,
        });
        BuildableTemplates.Create(turret, Vector2.One, body =>
        {
            AddWeapon(body, new LeadingDirectFireBarrelWrapper(), new ShellTurretBarrelController(_gun));
            AddWeapon(body, new LeadingDirectFireBarrelWrapper(), new ShellTurretBarrelController(_gun));
        });
        // Each gun fires 2 shots per second at 10 damage, which makes 20; the target type they
        // share is listed once.
        Assert.Equal([20, 20], turret.DamageCapabilities.Select(capability => capability.DamagePerS));
        Assert.Equal([TargetType.Ships], turret.AttackCapabilities);

        ICruiser cruiser = Substitute.For<ICruiser>();
        cruiser.Direction.Returns(Direction.Right);
        ICruiser enemy = Substitute.For<ICruiser>();
        enemy.Faction.Returns(Faction.Reds);
        MovingTarget target = MovingTarget.Create(new Vector2(10, 0), Vector2.Zero, Faction.Reds);
        for (int life = 1; life <= 2; life++)
        {
            int hitsBefore = target.Hits;
            turret.Activate(cruiser, enemy, Factories);
            Advance(60);
            Assert.Equal(hitsBefore, target.Hits);

            turret.FinishConstruction();
            Advance(120);
            // Two guns at 2 shots per second fire about 8 shells in 120 steps, and the range
            // leaves room for one fewer per gun.
            Assert.InRange(target.Hits - hitsBefore, 6, 8);

            turret.Destroy();
            // A shell covers the distance of 10 in 0.25 s, or 15 steps, so 30 steps let those in
            // flight land before the count is read anew.
            Advance(30);
            hitsBefore = target.Hits;
            Advance(60);
            Assert.Equal(hitsBefore, target.Hits);
        }
    }
}
