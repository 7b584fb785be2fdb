using System.Collections.ObjectModel;
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Projectiles;
using NSubstitute;

namespace Ironwake.Tests.Buildables.Turrets;

public sealed class BarrelTests : TurretFixture
{
    private const int VariantIndex = 20;

    private readonly BarrelSettings _settings = new()
    {
        Turret = new TurretSettings
        {
            FireRatePerS = 2,
            RangeInM = 20,
            AttackCapabilities = [TargetType.Ships],
            TurretRotateSpeedInDegrees = 360,
        },
        Projectile = new ProjectileStats { Damage = 10, MaxVelocityInMPerS = 40 },
    };

    private int _earlierShots;

    private int Shots => Host.Scenes.Active.FindAll<BarrelController>().Sum(barrel => barrel.NumOfFlashes) - _earlierShots;

    public override void Dispose()
    {
        DisplayCatalogProvider.Reset();
        base.Dispose();
    }

    // Aircraft turn round; a gun on deck doesn't.
    [Theory]
    [InlineData(12, false, false, true)]
    [InlineData(-12, false, false, false)]
    [InlineData(-12, true, true, true)]
    [InlineData(12, true, true, false)]
    public void NothingIsFiredAtWhatLiesOutsideTheArc(float x, bool isAircraft, bool isFlyingLeft, bool isFired)
    {
        IBuildable owner = isAircraft ? CreateOwner<IUnit>() : CreateOwner();
        (owner as IUnit)?.Category.Returns(UnitCategory.Aircraft);
        owner.StageObject.Transform.Rotation = new Rotation(0, isFlyingLeft);
        MovingTarget target = MovingTarget.Create(new Vector2(x, 0), Vector2.Zero, Faction.Reds);

        Arm(owner, AddGun(owner));
        Advance(120);

        Assert.Equal(isFired, Shots > 0);
        Assert.Equal(isFired, target.Hits > 0);
    }

    [Fact]
    public void AShipWhoseNearEndAloneIsInRangeDoesNotHoldTheGun()
    {
        IBuilding owner = CreateOwner();
        MovingTarget.Create(new Vector2(0, 20.3f), Vector2.Zero, Faction.Reds);
        Arm(owner, AddGun(owner));
        Advance(30);
        Assert.Equal(0, Shots);

        MovingTarget next = MovingTarget.Create(new Vector2(10, 0), Vector2.Zero, Faction.Reds);
        Advance(120);
        Assert.True(next.Hits > 0);
    }

    [Fact]
    public void AVariantReachesFurtherInItsOwnLifeOnly()
    {
        StaticData.Initialise();
        TestVariants.Set(VariantIndex, new StatVariant { RangeMultiplier = 1.5f, FireRateMultiplier = 2 });
        MovingTarget.Create(new Vector2(28, 0), Vector2.Zero, Faction.Reds);
        IBuilding owner = CreateOwner();
        BarrelWrapper gun = AddGun(owner);

        foreach ((int variantIndex, int shots) in ((int, int)[])[(-1, 0), (VariantIndex, 8), (VariantIndex, 8), (-1, 0)])
        {
            _earlierShots += Shots;
            owner.VariantIndex.Returns(variantIndex);
            gun.ApplyVariantStats(owner);
            Arm(owner, gun);
            Advance(120);
            gun.DisposeManagedState();
            Advance(30);
            Assert.InRange(Shots, shots - 1, shots);
        }
    }

    [Fact]
    public void BoostsWorkWhileTheGunIsArmed()
    {
        BoostProvider booster = new(2);
        ObservableCollection<IBoostProvider> local = [booster];
        MovingTarget.Create(new Vector2(10, 0), Vector2.Zero, Faction.Reds);
        IBuilding owner = CreateOwner();
        BarrelWrapper gun = AddGun(owner);

        gun.Initialise(owner, Factories, local);
        Advance(120);
        Assert.InRange(Shots, 7, 8);

        local.Remove(booster);
        _earlierShots += Shots;
        Advance(120);
        Assert.InRange(Shots, 3, 4);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void AGunCanBeMadeToLoadBeforeItsFirstShot(bool loadsFirst, int shotsInTheFirstSecond)
    {
        IBuilding owner = CreateOwner();
        BarrelWrapper gun = AddGun(owner);
        MovingTarget.Create(new Vector2(10, 0), Vector2.Zero, Faction.Reds);
        Arm(owner, gun);
        if (loadsFirst)
            gun.SceneObject.GetRequiredComponentInChildren<BarrelController>().StartFirstShotOnCooldown();

        Advance(50);
        Assert.Equal(shotsInTheFirstSecond, Shots);
    }

    [Fact]
    public void ADelayedShotIsDroppedWhenItsTargetHasGone()
    {
        IBuilding owner = CreateOwner();
        BarrelWrapper gun = AddGun(owner, _settings with { DelayInS = 0.4f });
        MovingTarget first = MovingTarget.Create(new Vector2(10, 0), Vector2.Zero, Faction.Reds);
        Arm(owner, gun);
        Advance(18);
        first.Destroy();
        Advance(60);
        Assert.Equal(0, Shots);

        MovingTarget.Create(new Vector2(12, 0), Vector2.Zero, Faction.Reds);
        Advance(60);
        Assert.InRange(Shots, 1, 2);
    }

    [Fact]
    public void ADelayedShotDoesNotLeaveInTheNextLife()
    {
        IBuilding owner = CreateOwner();
        BarrelWrapper gun = AddGun(owner, _settings with { DelayInS = 1 });
        MovingTarget.Create(new Vector2(10, 0), Vector2.Zero, Faction.Reds);
        Arm(owner, gun);
        Advance(30);
        gun.DisposeManagedState();
        Arm(owner, gun);

        Advance(50);
        Assert.Equal(0, Shots);
        Advance(30);
        Assert.Equal(1, Shots);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(3)]
    public void AReloadingBarrelFollowsItsTargetWithoutJerksAndFiresOnTime(float climbInMPerS)
    {
        IBuilding owner = CreateOwner();
        MovingTarget.Create(new Vector2(12, 0), new Vector2(0, climbInMPerS), Faction.Reds);
        BarrelWrapper gun = AddGun(owner, _settings with { Turret = _settings.Turret with { FireRatePerS = 0.5f } });
        BarrelController barrel = gun.SceneObject.GetRequiredComponentInChildren<BarrelController>();
        Arm(owner, gun);
        for (int i = 0; i < 60 && Shots == 0; i++)
            Advance(1);

        (float first, int frames) = (barrel.BarrelAngleInDegrees, 0);
        for (; Shots == 1 && frames < 200; frames++)
        {
            float before = barrel.BarrelAngleInDegrees;
            Advance(1);
            Assert.InRange(barrel.BarrelAngleInDegrees - before, 0, 0.7f);
        }

        Assert.InRange(frames, 119, 122);
        Assert.True(barrel.BarrelAngleInDegrees - first > 7 * climbInMPerS);
    }

    [Fact]
    public void AFixedGunFiresWhereItPoints()
    {
        IBuilding owner = CreateOwner();
        BarrelWrapper gun = AddWeapon(owner.StageObject, new StationaryBarrelWrapper(), new ShellTurretBarrelController(_settings));
        gun.SceneObject.GetChild("Barrel").Transform.LocalRotation = new Rotation(45);
        gun.StaticInitialise();
        MovingTarget ahead = MovingTarget.Create(new Vector2(12, 0), Vector2.Zero, Faction.Reds);
        MovingTarget inLine = MovingTarget.Create(new Vector2(10, 10), Vector2.Zero, Faction.Reds);

        Arm(owner, gun);
        Advance(120);
        Assert.Equal((0, true), (ahead.Hits, inLine.Hits > 0));
    }

    [Fact]
    public void AWeaponAddsUpItsBarrels()
    {
        IBuilding owner = CreateOwner();
        BarrelSettings far = _settings with { Turret = _settings.Turret with { RangeInM = 30, FireRatePerS = 1 } };
        BarrelWrapper weapon = AddWeapon(
            owner.StageObject,
            new LeadingDirectFireBarrelWrapper(),
            new ShellTurretBarrelController(_settings),
            new ShellTurretBarrelController(far));
        weapon.StaticInitialise();

        Assert.Equal((30f, 30f), (weapon.DamageCapability.DamagePerS, weapon.RangeInM));
    }

    private void Arm(IBuildable owner, BarrelWrapper gun) => gun.Initialise(owner, Factories);

    private BarrelWrapper AddGun(IBuildable owner, BarrelSettings? settings = null)
    {
        BarrelWrapper gun = AddWeapon(
            owner.StageObject, new LeadingDirectFireBarrelWrapper(), new ShellTurretBarrelController(settings ?? _settings));
        gun.StaticInitialise();
        return gun;
    }
}
