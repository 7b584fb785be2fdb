using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Projectiles;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests;

/// <summary>One object lives many lives, for either side.</summary>
public sealed class UnitReuseTests : BuildingFixture
{
    public static TheoryData<string> Kinds
    {
        get
        {
            StaticData.Initialise();
            return [.. Units.AllKeys.Select(key => key.PrefabName)];
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void ALifeLeavesNoListenersBehind(string kind)
    {
        Unit unit = Create(Units.AllKeys.Single(key => key.PrefabName == kind));
        LiveTwice();
        Subscriptions before = new(Player, Enemy, unit, FactoryProvider.UpdaterProvider, FactoryProvider.SettingsManager);
        LiveTwice();

        Assert.Empty(new Subscriptions(Player, Enemy, unit, FactoryProvider.UpdaterProvider, FactoryProvider.SettingsManager).FindGrowthSince(before));

        void LiveTwice()
        {
            foreach (Cruiser side in new[] { Player, Enemy })
            {
                Launch(unit, side);

                // An ultra ship fights only when it has unfolded.
                Run(unit.IsUltra ? 10 : 1);
                unit.TakeDamage(1, unit.EnemyCruiser);
                if (side == Player)
                    unit.Destroy();
                unit.RemoveFromScene();
                Run(1);
            }
        }
    }

    [Fact]
    public void AnAircraftThatWasShotDownWhileChosenComesBackBlackAndSmokesAgain()
    {
        Unit bomber = Create(Units.Bomber);
        Smoke smoke = bomber.SceneObject.GetRequiredComponentInChildren<Smoke>();
        SpriteRenderer picture = ((AircraftController)bomber).Picture;
        for (int life = 0; life < 2; life++)
        {
            Launch(bomber, Player);
            Assert.Equal((Colour.Black, SmokeStrength.None), (picture.Tint, smoke.SmokeStrength));

            bomber.Color = Colour.White;
            bomber.TakeDamage(0.9f * bomber.MaxHealth, Enemy);
            Assert.True(smoke.GetComponent<ParticleSystem>()!.IsEmitting);
            bomber.Destroy();
            bomber.RemoveFromScene();
        }
    }

    [Fact]
    public void ABombStillHurtsWhenItsBomberHasBeenBuiltAnewForTheOtherSide()
    {
        Unit bomber = Create(Units.Bomber);
        Launch(bomber, Player);
        while (Host.Scenes.Active.Find<BombController>() is null && Host.Clock.Time < 60)
            Host.Advance();

        bomber.RemoveFromScene();
        Launch(bomber, Enemy);
        Run(3);
        Assert.True(Enemy.Health < Enemy.MaxHealth);
    }

    [Fact]
    public void AShieldIsForgottenWithItsCarrier()
    {
        Unit turtle = Create(Units.RocketTurtle);
        ITarget shield = turtle.SceneObject.GetRequiredComponentInChildren<Shield>();
        int losses = 0;
        shield.Destroyed += (_, _) => losses++;
        for (int life = 1; life <= 2; life++)
        {
            Launch(turtle, Player);
            Assert.True(shield.IsAlive());
            turtle.Destroy();
            Assert.Equal((life, true), (losses, shield.IsDestroyed));
        }
    }

    [Fact]
    public void EveryUnitThatFactoriesBuildCanBeMadeInAdvance()
    {
        Host.TakeMainThread();
        FactoryProvider.UnitPools.SetInitialCapacity();

        Assert.Equal(22, FactoryProvider.UnitPools.Pools.Count);
        Assert.All(FactoryProvider.UnitPools.Pools, pool => Assert.Equal(pool.Key, pool.Value.TakeItem().PrefabName));
        Assert.All(FactoryProvider.UnitPools.Pools.Values, pool => Assert.Equal(1, pool.GetTotalCreated()));
        Assert.Throws<ArgumentException>(() => FactoryProvider.UnitPools.GetPool(Unit(Units.TreasureShip).Buildable));
    }

    [Fact]
    public void ADivingAircraftSpendsOnWhatIsInItsWayAndTheRestOnItsTarget()
    {
        AircraftController diver = (AircraftController)Create(Units.StratBomber);
        ShipController obstacle = (ShipController)Create(Units.Frigate);
        Launch(diver, Player);
        Launch(obstacle, Enemy);
        obstacle.DisableMovement();
        obstacle.StopMoving();
        obstacle.TakeDamage(obstacle.Health - 50, null);
        obstacle.Position = Enemy.Position with { X = 0 };
        diver.Position = obstacle.Position - new Vector2(10, 0);

        diver.Kamikaze(Enemy);
        while (!obstacle.IsDestroyed && Host.Clock.Time < 20)
            Host.Advance();
        Assert.Equal(diver.MaxHealth - 50, diver.Health);

        while (!diver.IsDestroyed && Host.Clock.Time < 40)
            Host.Advance();
        Assert.Equal(diver.MaxHealth - 50, Enemy.MaxHealth - Enemy.Health);
    }

    private Unit Create(UnitKey key)
    {
        Host.TakeMainThread();
        return (Unit)PrefabFactory.CreateUnit(Unit(key));
    }

    private void Launch(Unit unit, Cruiser side)
    {
        unit.Position = new Vector2(side.Position.X / 2, Constants.WATER_LINE);
        unit.Activate(new BuildableActivationArgs(side, side == Player ? Enemy : Player, side.CruiserSpecificFactories));
        unit.StartConstruction();
        side.UnitMonitor.RegisterExternalUnit(unit);
        unit.FinishConstruction();
    }
}
