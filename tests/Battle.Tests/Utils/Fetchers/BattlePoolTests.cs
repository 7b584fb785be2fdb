using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Tests.Utils.Fetchers;

public sealed class BattlePoolTests : TemplateFixture
{
    private static readonly ProjectileActivationArgs Launch = new(Vector3.Zero, new ProjectileStats(), Vector2.UnitX, null, null);

    public BattlePoolTests()
    {
        foreach (ProjectileKey key in StaticPrefabKeys.Projectiles.AllKeys)
            Register(key, () => [new Body(), new ProjectileController { Settings = new ProjectileSettings() }]);
        foreach (ExplosionKey key in StaticPrefabKeys.Explosions.AllKeys)
            Register<ExplosionController>(key);
        foreach (ShipDeathKey key in StaticPrefabKeys.ShipDeaths.AllKeys)
            Register(key, () => [new BroadcastingAnimationController(), new ShipDeathInitialiser()]);
        Register(StaticPrefabKeys.Effects.BuilderDrone, () => [new Ornament(1, _ => { }), new DroneController()]);
    }

    [Fact]
    public void ABattleBeginsWithFullPoolsAndMakesMoreOnlyWhenOneIsEmpty()
    {
        PrefabFactory.CreatePools();
        Assert.Equal(
            (408, 154, 9, 0),
            (Count<ProjectileController>(), Count<ExplosionController>(), Count<ShipDeathInitialiser>(), Count<DroneController>()));

        List<ProjectileController> bullets = [];
        for (int i = 0; i < 101; i++)
            bullets.Add(PrefabFactory.GetProjectile<ProjectileController>(ProjectileType.TinyBullet, Launch));
        Assert.Equal(409, Count<ProjectileController>());

        bullets.ForEach(bullet => bullet.RemoveFromScene());
        for (int i = 0; i < 101; i++)
            Assert.Contains(PrefabFactory.GetProjectile<ProjectileController>(ProjectileType.TinyBullet, Launch), bullets);
    }

    [Fact]
    public void WithoutPoolsEverythingIsMadeWhenItIsNeeded()
    {
        PrefabFactory.ShowExplosion(ExplosionType.Explosion100, new Vector3(1, 2, 0), 3);
        ExplosionController explosion = Assert.Single(Host.Scenes.FindAll<ExplosionController>());
        Assert.Equal((new Vector3(1, 2, 0), 3), (explosion.Position, explosion.LocalScale.X));

        PrefabFactory.ShowShipDeath(ShipDeathType.Frigate, Vector3.Zero, Faction.Reds);
        PrefabFactory.ShowShipDeath(ShipDeathType.Frigate, Vector3.Zero, Faction.Reds);
        Assert.Equal(2, Count<ShipDeathInitialiser>());

        DroneController drone = PrefabFactory.GetDrone();
        drone.Deactivate();
        Assert.Same(drone, PrefabFactory.GetDrone());
    }

    private int Count<T>() where T : SceneComponent => Host.Scenes.FindAll<T>(includeInactive: true).Count;
}
