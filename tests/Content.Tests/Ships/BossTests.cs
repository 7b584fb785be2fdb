using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Ships;

public sealed class BossTests : CruiserFixture
{
    /// <summary>So many that the lurking ends within a second.</summary>
    private const int HitsThatEnrage = 1000;

    private ShipController Ship => Enemy.SceneObject.GetRequiredComponentInChildren<ShipController>();

    [Theory]
    [InlineData("DerivozaBoss")]
    [InlineData("ManOfWarBoss")]
    public void AnInvincibleBossCannotBeSunkThroughItsShip(string hull)
    {
        Start(enemy: new HullKey(hull));
        Enemy.MakeInvincible();
        Ship.TakeDamage(float.MaxValue, Player);
        Run(1);
        Assert.Equal(Enemy.MaxHealth, Enemy.Health);

        Enemy.MakeDamagable();
        Ship.TakeDamage(float.MaxValue, Player);
        Assert.True(Enemy.IsDestroyed);
    }

    [Theory]
    [InlineData(Difficulty.Normal, 20_000, 1)]
    [InlineData(Difficulty.Hard, 35_000, 1.5f)]
    [InlineData(Difficulty.Harder, 50_000, 2.5f)]
    public void TheDerivozaKeepsItsDifficultyWhenItIsArmed(Difficulty difficulty, float health, float damageMultiplier)
    {
        Start(enemy: Hulls.DerivozaBoss);
        BarrelController minigun = ((DerivozaBoss)Enemy).Miniguns.Single();
        float damage = minigun.ProjectileStats.Damage;
        Enemy.AdjustStatsByDifficulty(difficulty);
        Assert.Equal((health, health, health), (Ship.Health, Enemy.Health, Enemy.MaxHealth));

        Enrage();
        Run(8);
        Assert.NotNull(minigun.Target);
        Assert.Equal(damage * damageMultiplier, minigun.ProjectileStats.Damage);
    }

    [Theory]
    [InlineData(Difficulty.Normal, 0.2f, 0.625f, 0.625f)]
    [InlineData(Difficulty.Hard, 0.4f, 0.8f, 0.84f)]
    [InlineData(Difficulty.Harder, 1, 1, 1)]
    public void TheManOfWarKeepsItsDifficultyWhenItIsArmed(Difficulty difficulty, float health, float rate, float damage)
    {
        Start(enemy: Hulls.ManOfWarBoss);
        LaserTurretStats laser = (LaserTurretStats)((ManOfWarBoss)Enemy).Laser.TurretStats;
        (float, float, float) expected = (Ship.MaxHealth * health, laser.FireRatePerS * rate, laser.DamagePerS * damage);
        Enemy.AdjustStatsByDifficulty(difficulty);
        Run(9);
        Assert.Equal(Player.MaxHealth, Player.Health);
        Run(2);
        Assert.True(Player.Health < Player.MaxHealth);
        Assert.Equal(expected, (Enemy.Health, laser.FireRatePerS, laser.DamagePerS));
    }

    [Fact]
    public void RearingHitsTheMiddleOfTheSeaOnceAndLetsShipsComeNearer()
    {
        Start(enemy: Hulls.DerivozaBoss);
        Transform blocker = Enemy.SceneObject.GetChild("ShipBlocker").Transform;
        float blockerX = blocker.Position.X;
        float health = Ship.Health;
        Player.Position += new Vector2(5, 0);
        List<ITarget?> sources = [];
        Player.Damaged += (_, e) => sources.Add(e.DamageSource);

        Enrage();
        Run(4);
        Assert.Null(Assert.Single(sources));
        Assert.Equal(Player.MaxHealth - 2000, Player.Health, tolerance: 10);
        Assert.Equal(health - HitsThatEnrage, Ship.Health);
        Assert.Equal(blockerX + 6.5f, blocker.Position.X, tolerance: 0.01);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 100)]
    public void OnlyTheManOfWarsCruiserFollowsItsShipUpwards(bool isManOfWar, float lostHealth)
    {
        Start(enemy: isManOfWar ? Hulls.ManOfWarBoss : Hulls.DerivozaBoss);
        Ship.TakeDamage(100, Player);
        Run(1);
        Assert.Equal(Enemy.MaxHealth - 100, Enemy.Health);

        Ship.SetHealthToMax();
        Run(1);
        Assert.Equal(Enemy.MaxHealth - lostHealth, Enemy.Health);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void ShipAndCruiserEndTogetherAndOnce(bool isManOfWar, bool isShipFirst)
    {
        Start(enemy: isManOfWar ? Hulls.ManOfWarBoss : Hulls.DerivozaBoss);
        List<ITarget> ended = [];
        ITarget[] both = [Ship, Enemy];
        foreach (ITarget target in both)
            target.Destroyed += (_, e) => ended.Add(e.DestroyedTarget);

        both[isShipFirst ? 0 : 1].Destroy();
        Run(12);
        Assert.Equal((2, 2), (ended.Count, ended.Distinct().Count()));
        Assert.Empty(ShipController.ActiveShips);
        Assert.Equal(Player.MaxHealth, Player.Health);
    }

    [Fact]
    public void TheManOfWarsHitVolumeGrowsToItsMastheads()
    {
        Start(enemy: Hulls.ManOfWarBoss);
        Run(10);
        Rect volume = Ship.SceneObject.GetChild("BossHitVolume").GetRequiredComponent<BoxShape>().Bounds;
        Assert.Equal(Ship.Sprite!.Size.X, volume.Width, tolerance: 0.5);
        Assert.Equal(Ship.Sprite.Size.Y, volume.Height, tolerance: 0.5);
        Assert.Equal(Enemy.Position.X, volume.Centre.X, tolerance: 0.5);
    }

    private void Enrage()
    {
        for (int i = 0; i < HitsThatEnrage; i++)
            Ship.TakeDamage(1, Player);
    }
}
