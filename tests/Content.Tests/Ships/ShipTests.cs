using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Gauntlet;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Ships;

public sealed class ShipTests : CruiserFixture
{
    public static TheoryData<string> HullNames => [.. Hulls.AllKeys.Select(hull => hull.PrefabName)];

    [Fact]
    public void EveryWarshipReachesTheShipThatItStopsFor()
    {
        Start();
        Enemy.MakeInvincible();
        UnitKey[] ships = [.. Units.AllKeys.Where(key => key.UnitCategory == UnitCategory.Naval && key != Units.TreasureShip)];
        foreach ((UnitKey attacker, UnitKey victim) in ships.Except([Units.FlakTurtle]).SelectMany(_ => ships, (a, v) => (a, v)))
        {
            ShipController target = Launch(victim, Enemy, x: 17);
            target.DisableMovement();
            target.StopMoving();
            target.OverrideMaxHealthAndFill(1e6f);
            ShipController ship = Launch(attacker, Player, x: 0);
            ship.Position = ship.Position with { X = target.Position.X - target.Size.X / 2 - ship.OptimalArmamentRangeInM - 1 };
            Assert.True(IsHitBy(ship, target.SceneObject), $"{attacker.PrefabName} doesn't hit {victim.PrefabName}.");
            target.RemoveFromScene();
            ship.RemoveFromScene();
        }
    }

    [Theory]
    [MemberData(nameof(HullNames))]
    public void EvenTheShortestGunReachesTheHull(string hull)
    {
        Start(enemy: new HullKey(hull));
        Assert.True(IsHitBy(Launch(Units.AttackRIB, Player, x: 10), Enemy.SceneObject));
    }

    [Fact]
    public void GunsAimAtWhatThereIsOfAShipThatIsBeingBuilt()
    {
        Start();
        foreach (UnitKey key in Units.AllKeys.Where(key => key.UnitCategory == UnitCategory.Naval))
        {
            ShipController ship = Launch(key, Enemy, x: 10, isFinished: false);
            Vector2 aim = ClosestPositionFinder.FindClosestAttackablePosition(ship, new Vector2(0, 10));
            Assert.True(ship.SizeShapes.Any(shape => shape.Bounds.Min.X <= aim.X && aim.X <= shape.Bounds.Max.X), key.PrefabName);
            ship.RemoveFromScene();
        }
    }

    [Fact]
    public void OnlyEnemyWarshipsAreHeldAtTheBow()
    {
        Start();
        float bow = Enemy.SceneObject.GetChild("ShipBlocker").Transform.Position.X;
        ShipController[] ships =
            [Launch(Units.Frigate, Player, bow), Launch(Units.Frigate, Enemy, bow), Launch(Units.TreasureShip, Player, bow)];

        Run(1);

        Assert.Equal([true, false, false], ships.Select(Enemy.BlockedShipsTracker.ContainsTarget));
    }

    [Fact]
    public void AShipThatCannotBeHurtYetDrawsNoFireFromTheHull()
    {
        Start();
        ShipController hardened = Launch(Units.AttackBoat, Enemy, x: 20, isFinished: false);
        hardened.ApplyVariantStats(new StatVariant { IsImmuneWhileBuilding = true });
        Assert.True(IsHitBy(Launch(Units.Frigate, Player, x: 0), Enemy.SceneObject));
    }

    [Fact]
    public void AShipThatCannotBeHurtYetKeepsNoBoatFromTheHull()
    {
        Start();
        Launch(Units.Mannowar, Enemy, x: 17, isFinished: false).ApplyVariantStats(new StatVariant { IsImmuneWhileBuilding = true });
        Assert.True(IsHitBy(Launch(Units.AttackBoat, Player, x: 0), Enemy.SceneObject));
    }

    [Fact]
    public void AFrigateShellsABossFromAfar()
    {
        Start(enemy: Hulls.ManOfWarBoss);
        ShipController frigate = Launch(Units.Frigate, Player, x: 0);
        Run(20);
        Assert.True(Enemy.Position.X - frigate.Position.X > frigate.OptimalArmamentRangeInM);
    }

    [Fact]
    public void EnemiesThatAppearBackToBackFightOnAhead()
    {
        Start();
        ShipController archon = Launch(Units.Mannowar, Player, x: 5);
        ShipController boat = Launch(Units.AttackBoat, Enemy, x: 0);
        Assert.True(IsHitBy(archon, Enemy.SceneObject));
        Assert.True(IsHitBy(boat, Player.SceneObject));
    }

    /// <summary>From so near, shots that aren't aimed at the sloping shield itself fly over it.</summary>
    [Fact]
    public void ABoatHurtsATurtleBowToBow()
    {
        Start();
        ShipController turtle = Launch(Units.FlakTurtle, Enemy, x: 20);
        ShipController boat = Launch(Units.AttackBoat, Player, x: 0);
        Run(10);
        Assert.True(IsHitBy(boat, turtle.SceneObject));
    }

    [Fact]
    public void ATurretThatCannotBeHurtYetDrawsNoFireFromTheHull()
    {
        Start(enemy: Hulls.Megalodon);
        IBuildableWrapper<IBuilding> turret = PrefabFactory.GetBuildingWrapperPrefab(Buildings.ShipTurret);
        Enemy.ConstructBuilding(turret, Enemy.SlotAccessor.GetFreeSlot(turret.Buildable.SlotSpecification))
            .ApplyVariantStats(new StatVariant { IsImmuneWhileBuilding = true });
        ShipController frigate = Launch(Units.Frigate, Player, x: 10);
        Run(10);
        Assert.True(IsHitBy(frigate, Enemy.SceneObject));
    }

    [Fact]
    public void AShipThatIsUsedAgainFightsForItsNewSideWithItsOwnNumbers()
    {
        Start();
        ShipController boat = Launch(Units.AttackBoat, Player, x: 0);
        float rangeInM = boat.OptimalArmamentRangeInM;
        boat.ApplyVariantStats(new StatVariant { UnitVelocityMultiplier = 2, RangeMultiplier = 0.5f });
        Assert.Equal(rangeInM / 2, boat.OptimalArmamentRangeInM);
        Run(1);
        boat.Destroy();
        Assert.Empty(ShipController.ActiveShips);

        Assert.Same(boat, Launch(Units.AttackBoat, Enemy, x: -8));
        Assert.Equal((-3, rangeInM), (boat.Velocity.X, boat.OptimalArmamentRangeInM));
        Run(8);
        Assert.False(boat.IsMoving);
        Assert.True(Player.Health < Player.MaxHealth);
        Assert.Equal(Enemy.MaxHealth, Enemy.Health);
    }

    [Fact]
    public void AShipWaitsBehindAFriendUntilThatIsGone()
    {
        Start();
        ShipController unfinished = Launch(Units.Frigate, Player, x: -10, isFinished: false);
        ShipController boat = Launch(Units.AttackBoat, Player, x: -18);
        Run(3);
        Assert.False(boat.IsMoving);

        unfinished.RemoveFromScene();
        Run(1);
        Assert.True(boat.IsMoving);
    }

    [Fact]
    public void ATreasureShipStopsForNothingAndDropsItsCrateOnlyWhenSunk()
    {
        Start();
        List<Vector2> drops = [];
        void OnDropped(Vector2 place, int crates) => drops.Add(place);
        GauntletTreasureDrop.Dropped += OnDropped;
        Launch(Units.TreasureShip, Enemy, x: 0).RemoveFromScene();
        ShipController ship = Launch(Units.TreasureShip, Enemy, x: -15);
        Run(6);
        ship.Destroy();
        GauntletTreasureDrop.Dropped -= OnDropped;

        Assert.Equal(-27, Assert.Single(drops).X, tolerance: 0.1);
    }

    [Fact]
    public void ATurtleBeginsEveryLifeWithAWholeShield()
    {
        Start();
        ShipController turtle = Launch(Units.TeslaTurtle, Player, x: 0);
        SectorShieldController shield = turtle.SceneObject.GetComponentInChildren<SectorShieldController>()!;
        shield.Destroy();
        turtle.Destroy();
        Assert.Same(turtle.Sprite, Host.Scenes.Active.Find<ShipDeathInitialiser>()!.Wreck!.Sprite);

        Launch(Units.TeslaTurtle, Enemy, x: 0, isFinished: false);
        Assert.False(shield.IsRunning);
        turtle.FinishConstruction();
        Assert.Equal((true, shield.MaxHealth, Faction.Reds), (shield.IsRunning, shield.Health, shield.Faction));
    }

    [Fact]
    public void AFlakTurtleWaitsInTheMiddleOfTheSea()
    {
        Start();
        ShipController turtle = Launch(Units.FlakTurtle, Player, x: -8);
        Run(15);
        Assert.False(turtle.IsMoving);
        Assert.InRange(turtle.Position.X, -3, 0);
    }

    [Fact]
    public void AnArchonFightsOnlyAfterAWholeUnfolding()
    {
        Start();
        ShipController archon = Launch(Units.Mannowar, Player, x: 10);
        Run(4);
        archon.Destroy();
        Assert.Same(archon, Launch(Units.Mannowar, Player, x: 10));
        Run(5);
        Assert.Equal(Enemy.MaxHealth, Enemy.Health);

        Run(5);
        Assert.True(Enemy.Health < Enemy.MaxHealth);
    }

    [Fact]
    public void ABoatPassesAnArchonThatHasUnfolded()
    {
        Start();
        ShipController archon = Launch(Units.Mannowar, Player, x: 8);
        ShipController boat = Launch(Units.AttackBoat, Player, x: 0);
        Run(20);
        Assert.True(boat.Position.X > archon.Position.X);
    }

    [Theory]
    [InlineData("AttackBoat", 3)]
    [InlineData("AttackRIB", 3)]
    [InlineData("GunBoat", 3)]
    [InlineData("Frigate", 3)]
    [InlineData("Destroyer", 3)]
    [InlineData("SiegeDestroyer", 3)]
    [InlineData("GlassCannoneer", 3)]
    [InlineData("RocketTurtle", 3)]
    [InlineData("TeslaTurtle", 2)]
    public void TheFirstOfARowOfShipsAllKeepHittingTheHull(string ship, int count)
    {
        Start();
        Enemy.OverrideMaxHealthAndFill(1e6f);
        List<ITarget?> hits = [];
        Enemy.Damaged += (_, e) => hits.Add(e.DamageSource);
        for (int i = 0; i < count; i++)
            Launch(Units.AllKeys.Single(key => key.PrefabName == ship), Player, x: 5 - 8 * i);
        Run(40);
        Assert.Equal(count, hits.GroupBy(attacker => attacker).Count(own => own.Count() > 1));
    }

    [Fact]
    public void AnArchonThatIsStillUnfoldingAtTheEndOfTheBattleNeverFights()
    {
        Start();
        ShipController archon = Launch(Units.Mannowar, Player, x: 0);
        archon.DisableMovement();
        Run(12);
        Assert.Equal((false, Enemy.MaxHealth), (archon.IsMoving, Enemy.Health));
    }

    /// <summary>Whether the victim, its shield or its ship is soon hit while the attacker lies still.</summary>
    private bool IsHitBy(ShipController attacker, SceneObject victim)
    {
        const int PatienceInS = 20;
        bool isHit = false;
        void OnDamaged(object? sender, DamagedEventArgs e) => isHit |= !attacker.IsMoving;

        List<ITarget> parts = victim.GetComponentsInChildren<ITarget>();
        parts.ForEach(part => part.Damaged += OnDamaged);
        for (int second = 0; second < PatienceInS && !isHit; second++)
            Run(1);
        parts.ForEach(part => part.Damaged -= OnDamaged);
        return isHit;
    }

    private ShipController Launch(UnitKey key, Cruiser side, float x, bool isFinished = true)
    {
        IBuildableWrapper<IUnit> template = PrefabFactory.GetUnitWrapperPrefab(key);
        BuildableActivationArgs args = new(side, side == Player ? Enemy : Player, side.CruiserSpecificFactories);
        ShipController ship;
        if (key == Units.TreasureShip)
            (ship = (ShipController)PrefabFactory.CreateUnit(template)).Activate(args);
        else
            ship = (ShipController)FactoryProvider.UnitPools.GetPool(template.Buildable).GetItem(args);

        ship.Position = new Vector2(x, Constants.WATER_LINE + ship.YSpawnOffset);
        ship.NumOfDronesRequired = 1;
        ship.StartConstruction();
        side.UnitMonitor.RegisterExternalUnit(ship);
        if (isFinished)
            ship.FinishConstruction();
        return ship;
    }
}
