using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Projectiles;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;

namespace Ironwake.Tests.Buildables.Turrets;

/// <summary>Real guns fire real shells at things that move.</summary>
public sealed class GunneryTests : TurretFixture
{
    private static readonly TurretSettings Gun = new()
    {
        FireRatePerS = 2,
        RangeInM = 45,
        AttackCapabilities = [TargetType.Ships, TargetType.Aircraft],
        TurretRotateSpeedInDegrees = 120,
    };

    [Theory]
    [InlineData(8, 0, 0, 0)]
    [InlineData(40, 2, -3, 0)]
    [InlineData(12, 1, 4, 0)]
    [InlineData(25, 14, -9, 0)]
    [InlineData(10, 20, 6, -2)]
    public void AGunHitsWhatMovesOnEitherSide(float x, float y, float velocityX, float velocityY) => AssertHits(
        () => new LeadingDirectFireBarrelWrapper(), gravityScale: 0, new Vector2(x, y), new Vector2(velocityX, velocityY));

    [Theory]
    [InlineData(15, 0, 2, false)]
    [InlineData(38, 0, -3, false)]
    [InlineData(25, 6, 1, false)]
    [InlineData(30, 0, -2, true)]
    [InlineData(15, 0, 2, false, 1.5f)]
    public void AMortarHitsWhatMovesOnEitherSide(float x, float y, float velocityX, bool useLowerArc, float gravityScale = 1) => AssertHits(
        () => new MortarFireBarrelWrapper { UseLowerArc = useLowerArc },
        gravityScale,
        new Vector2(x, y),
        new Vector2(velocityX, 0));

    [Fact]
    public void AVariantWithLighterShellsHitsAllTheSame() => AssertHits(
        () => new GravityAffectedBarrelWrapper(), gravityScale: 1, new Vector2(40, 0), Vector2.Zero, new StatVariant { GravityScale = -0.3f });

    [Fact]
    public void AGunThatIsDestroyedEarlierInATickSitsThatTickOut()
    {
        IBuilding owner = CreateOwner(isOnTheRight: false);
        BarrelSettings settings = new() { Turret = Gun, Projectile = new ProjectileStats { MaxVelocityInMPerS = 30 } };
        BarrelWrapper weapon = AddWeapon(owner.StageObject, new DirectFireBarrelWrapper(), new ShellTurretBarrelController(settings));
        weapon.StaticInitialise();
        IUpdater updater = FactoryProvider.UpdaterProvider.BarrelControllerUpdater;
        bool isHitByBeam = false;
        int laterTicks = 0;
        updater.Updated += (_, _) =>
        {
            if (isHitByBeam)
                weapon.DisposeManagedState();
        };
        weapon.Initialise(owner, Factories);
        Advance(10);

        updater.Updated += (_, _) => laterTicks++;
        isHitByBeam = true;
        Advance(6);

        Assert.Equal(5, laterTicks);
    }

    private void AssertHits(
        Func<BarrelWrapper> createWrapper, float gravityScale, Vector2 position, Vector2 velocity, StatVariant? variant = null)
    {
        foreach (bool isOnTheRight in (bool[])[false, true])
        {
            IBuilding owner = CreateOwner(isOnTheRight);
            ProjectileStats shell = new() { Damage = 1, MaxVelocityInMPerS = 30, GravityScale = gravityScale };
            BarrelSettings settings = new() { Turret = Gun, Projectile = shell };
            ShellTurretBarrelController barrel = new(settings);
            BarrelWrapper weapon = AddWeapon(owner.StageObject, createWrapper(), barrel);
            weapon.StaticInitialise();
            if (variant is not null)
                barrel.ApplyVariantStats(variant);

            Vector2 side = new(isOnTheRight ? -1 : 1, 1);
            MovingTarget target = MovingTarget.Create(position * side, velocity * side, owner.EnemyCruiser!.Faction);

            weapon.Initialise(owner, Factories);
            Advance(60 * 4);
            weapon.DisposeManagedState();
            Advance(60 * 7);

            int shots = barrel.NumOfFlashes;
            Assert.InRange(shots, 3, 9);
            Assert.InRange(target.Hits, shots - 1, shots);
        }
    }
}
