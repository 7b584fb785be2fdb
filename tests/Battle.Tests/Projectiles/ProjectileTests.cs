using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Projectiles;

namespace Ironwake.Tests.Projectiles;

public sealed class ProjectileTests : ProjectileFixture
{
    private readonly ProjectileSettings _settings = new();

    [Fact]
    public void AFastShellHitsTheFirstThinEnemyOnlyAndExplodesThere()
    {
        ITarget friend = CreateTarget(4, faction: Faction.Blues);
        ITarget first = CreateTarget(6);
        ITarget second = CreateTarget(6.5f);
        ProjectileController shell = Create(new ProjectileController { Settings = _settings });
        int returns = 0;
        shell.Deactivated += (_, _) => returns++;

        shell.Activate(Launch(new ProjectileStats { Damage = 30 }));
        Advance(12);

        Assert.Equal([100, 70, 100], [friend.Health, first.Health, second.Health]);
        Assert.InRange(Assert.Single(Explosions).X, 5.8f, 6.2f);
        Assert.False(shell.SceneObject.IsActive);
        Assert.Equal(1, returns);
    }

    [Fact]
    public void ABlastHurtsWhatAFastShellHasTouchedAndLessWhatIsAround()
    {
        ITarget[] targets = [CreateTarget(6), CreateTarget(8), CreateTarget(12)];
        ProjectileController shell = Create(new ProjectileController { Settings = _settings });

        shell.Activate(Launch(new ProjectileStats
        {
            Damage = 30, DamageRadiusInM = 0.2f, SecondaryDamage = 10, SecondaryRadiusInM = 4,
        }));
        Advance(12);

        Assert.Equal([70, 90, 100], targets.Select(target => target.Health));
    }

    [Fact]
    public void APiercingProjectileSpendsItsDamageOnOneTargetAfterTheOther()
    {
        ITarget[] targets = [CreateTarget(3, 30), CreateTarget(4, 30), CreateTarget(5, 50), CreateTarget(6, 50)];
        ProjectileController slug = Create(new ProjectileController { Settings = _settings });

        slug.Activate(Launch(new ProjectileStats { Damage = 100, IsPiercing = true }));
        Advance(12);

        Assert.Equal([0, 0, 10, 50], targets.Select(target => target.Health));
        Assert.Equal(3, Explosions.Count());
        Assert.False(slug.SceneObject.IsActive);
    }

    [Fact]
    public void AProjectileComesBackOnceWhenItsTrailHasFadedOrWhenItIsRemovedBefore()
    {
        BombController bomb = Create(new BombController { Settings = _settings });
        int returns = 0;
        int ends = 0;
        bomb.Deactivated += (_, _) => returns++;
        bomb.Destroyed += (_, _) => ends++;

        bomb.Activate(Launch(new ProjectileStats()));
        bomb.DestroyProjectile();
        bomb.DestroyProjectile();
        Advance(170);
        Assert.Equal((1, 0), (ends, returns));
        Advance(20);
        Assert.Equal((1, 1), (ends, returns));

        bomb.Activate(Launch(new ProjectileStats()));
        bomb.DestroyProjectile();
        bomb.RemoveFromScene();
        Assert.Equal((2, 2), (ends, returns));

        // What the last flight has left to do must not end this one.
        bomb.Activate(Launch(new ProjectileStats()));
        Advance(200);
        Assert.True(bomb.IsActiveAndAlive);
        Assert.True(bomb.SceneObject.IsActive);
    }

    [Fact]
    public void OnlyAFlightThatHitsNothingEndsByItsTimer()
    {
        BombController bomb = Create(new BombController { Settings = new ProjectileSettings { AutoDetonationTimeInS = 2 } });

        bomb.Activate(Launch(new ProjectileStats()));
        Advance(60);
        bomb.RemoveFromScene();
        bomb.Activate(Launch(new ProjectileStats()));
        Advance(115);
        Assert.True(bomb.IsActiveAndAlive);
        Advance(70);
        Assert.False(bomb.IsActiveAndAlive);
        Assert.Single(Explosions);
    }

    [Fact]
    public void AVariantChangesTheFullSpeedButNotTheLaunchSpeed()
    {
        ProjectileStats stats = new() { Damage = 50, MaxVelocityInMPerS = 30, VfxScaleMultiplier = 2 };

        ProjectileStats changed = stats.WithVariant(new StatVariant { DamageMultiplier = 1.5f, MaxVelocity = 10 });
        Assert.Equal((75f, 40f, 30f, 2f), (changed.Damage, changed.MaxVelocityInMPerS, changed.InitialVelocityInMPerS, changed.VfxScaleMultiplier));
        Assert.Equal(0.1f, stats.WithVariant(new StatVariant { MaxVelocity = -100 }).MaxVelocityInMPerS);
    }
}
