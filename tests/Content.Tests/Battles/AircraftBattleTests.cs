using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class AircraftBattleTests : BattleFixture
{
    private const int DamagingBomber = 54;

    [Fact]
    public void ASpyPlaneLiftsTheFogFromItsCompletionToItsEnd()
    {
        StartWithoutOpponent();
        Build(Enemy, Keys.Buildings.StealthGenerator);

        IUnit plane = Produce(Player, Keys.Units.SpyPlane, whileBuilding: () => Assert.True(Enemy.Fog.IsVisible));
        Run(20);
        Assert.False(Enemy.Fog.IsVisible);

        plane.Destroy();
        Assert.True(Enemy.Fog.IsVisible);
    }

    [Theory]
    [InlineData("Gunship")]
    [InlineData("MissileFighter")]
    public void AShipThatCannotBeHurtYetKeepsNobodyFromHuntingOthers(string hunter)
    {
        StartWithoutOpponent();
        IFactory factory = (IFactory)Build(Enemy, Keys.Buildings.NavalFactory);
        factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(Keys.Units.Frigate));
        RunUntil(() => factory.UnitUnderConstruction is not null, seconds: 5);
        IUnit hardened = factory.UnitUnderConstruction!;
        hardened.ApplyVariantStats(new StatVariant { IsImmuneWhileBuilding = true, BuildTime = 1e6f });
        UnitKey key = Keys.Units.AllKeys.Single(key => key.PrefabName == hunter);
        ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(key).Buildable, new Vector2(-15, 10), Player);
        Run(40);

        Unit other = ReadyUnits.Launch(hardened, hardened.Position with { X = 5 }, Enemy);
        RunUntil(() => other.Health < other.MaxHealth, seconds: 40);
    }

    /// <summary>Each beside the other, they could circle for ever.</summary>
    [Fact]
    public void FightersThatMeetOneAboveTheOtherShootItOut()
    {
        StartWithoutOpponent();
        RandomGenerator.Seed(0);
        IUnit template = PrefabFactory.GetUnitWrapperPrefab(Keys.Units.Fighter).Buildable;
        Unit[] fighters = [ReadyUnits.Launch(template, new Vector2(-8, 17), Player), ReadyUnits.Launch(template, new Vector2(-10, 11), Enemy)];
        RunUntil(() => fighters.Any(fighter => fighter.IsDestroyed), seconds: 60);
    }

    [Fact]
    public void AMarkedBuildingIsShotAtAlsoWhileItIsBuiltBehindAShield()
    {
        StartWithoutOpponent(level: 13);
        Build(Enemy, Keys.Buildings.ShieldGenerator);
        Enemy.DroneManager.NumOfDrones = 0;
        IBuildableWrapper<IBuilding> turret = PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.ShipTurret);
        IBuilding marked = Enemy.ConstructBuilding(turret, Enemy.SlotAccessor.GetFreeSlot(turret.Buildable.SlotSpecification));
        RunUntil(() => marked.IsBuildingImmune, seconds: 5);

        God.TargetHelper.ToggleChosenTarget(marked);
        Unit frigate = ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(Keys.Units.Frigate).Buildable, Enemy.Position with { X = 0 }, Player);
        RunUntil(() => !frigate.Velocity.Equals(Vector2.Zero), seconds: 5);
        RunUntil(() => frigate.Velocity == Vector2.Zero, seconds: 60);
        Run(2);
        Assert.Contains(frigate.SceneObject.GetComponentsInChildren<BarrelController>(), barrel => barrel.Target == marked);
    }

    [Fact]
    public void AVariantsBombsHitHarderButNotWhenTheEnemyFliesTheSameBomberAfterwards()
    {
        DataProvider.GameModel.PlayerLoadout.SelectedVariants.Add(DamagingBomber);
        StartWithoutOpponent();

        IUnit bomber = Produce(Player, Keys.Units.Bomber);
        float variantsDamage = WaitForHit(Enemy);
        bomber.Destroy();
        RunUntil(() => !bomber.StageObject.IsActiveInHierarchy, seconds: 20);

        Assert.Same(bomber, Produce(Enemy, Keys.Units.Bomber));
        Assert.Equal(VariantCatalog.GetStats(DamagingBomber)!.DamageMultiplier, variantsDamage / WaitForHit(Player), 0.001);
        Assert.NotEqual(1, VariantCatalog.GetStats(DamagingBomber)!.DamageMultiplier);
    }

    /// <summary>Its bursts are as quick as a barrel can fire, so a higher rate alone would gain nothing.</summary>
    [Fact]
    public void ARapidFireCiwsHurtsAnAircraftMoreThanTheUsualOne()
    {
        Assert.True(VariantLookup.TryGetVariantIndexForBuildable(Keys.Buildings.CIWS.PrefabName, VariantTypes.RapidFire, out int rapidFire));
        float usualDamage = MeasureDamageTo(Keys.Units.SteamCopter, BuildCiws);

        DataProvider.GameModel.PlayerLoadout.SelectedVariants.Add(rapidFire);

        Assert.InRange(MeasureDamageTo(Keys.Units.SteamCopter, BuildCiws) / usualDamage, 1.2f, 1.5f);

        IBuildable BuildCiws() => Build(Player, Keys.Buildings.CIWS);
    }

    /// <summary>It has time for one burst in each run, so a shorter reload alone would gain nothing.</summary>
    [Theory]
    [InlineData(VariantTypes.RapidFire)]
    [InlineData(VariantTypes.Overclocked)]
    public void AFighterThatFiresFasterHurtsABomberMoreThanTheUsualOne(string kind)
    {
        Assert.True(VariantLookup.TryGetVariantIndexForBuildable(Keys.Units.Fighter.PrefabName, kind, out int variant));
        float usualDamage = MeasureDamageTo(Keys.Units.Bomber, ProduceFighter);

        DataProvider.GameModel.PlayerLoadout.SelectedVariants.Add(variant);

        Assert.InRange(MeasureDamageTo(Keys.Units.Bomber, ProduceFighter) / usualDamage, 1.05f, 1.8f);

        IBuildable ProduceFighter() => Produce(Player, Keys.Units.Fighter);
    }

    /// <summary>Being faster, it could fly wider curves, or come back before its gun is loaded.</summary>
    [Fact]
    public void AFighterHurtsAnotherMoreWithAControlTower()
    {
        float usualDamage = MeasureDamageTo(Keys.Units.Fighter, () => Produce(Player, Keys.Units.Fighter));

        Assert.InRange(MeasureDamageTo(Keys.Units.Fighter, ProduceBesideTower) / usualDamage, 1.1f, 2.2f);

        IBuildable ProduceBesideTower()
        {
            Build(Player, Keys.Buildings.ControlTower);
            return Produce(Player, Keys.Units.Fighter);
        }
    }

    [Fact]
    public void OfWhatAKamikazeSignalHurlsOnlyTheEnemysAircraftCountAsDestroyed()
    {
        StartWithoutOpponent();
        IUnit[] aircraft = [Produce(Player, Keys.Units.SpyPlane), Produce(Enemy, Keys.Units.SpyPlane)];
        Build(Player, Keys.Buildings.KamikazeSignal);
        RunUntil(() => aircraft.All(unit => unit.IsDestroyed), seconds: 60);

        Assert.Equal(1, BattleSceneGod.DeadBuildables[TargetType.Aircraft].GetTotalDestroyed());
    }

    [Fact]
    public void AnEnemySatelliteHoldsItsFireOnceAKamikazeSignalHasTurnedIt()
    {
        StartWithoutOpponent();
        Build(Enemy, Keys.Buildings.OrbitalLaser);
        WaitForHit(Player);

        ITarget[] targets = [Player, Build(Player, Keys.Buildings.KamikazeSignal)];
        float health = targets.Sum(target => target.Health);
        Run(5);
        Assert.True(targets.Sum(target => target.Health) >= health);
    }

    private float MeasureDamageTo(UnitKey prey, Func<IBuildable> makeHunter)
    {
        StartWithoutOpponent();
        Target[] fighters = [(Target)Produce(Enemy, prey), (Target)makeHunter()];
        foreach (Target fighter in fighters)
            fighter.OverrideMaxHealthAndFill(100_000);

        Run(60);
        return fighters[0].MaxHealth - fighters[0].Health;
    }

    private IUnit Produce(Cruiser cruiser, UnitKey key, Action? whileBuilding = null)
    {
        cruiser.DroneManager.NumOfDrones += 10;
        IFactory factory = (IFactory)Build(cruiser, Keys.Buildings.AirFactory);
        factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(key));
        RunUntil(() => factory.UnitUnderConstruction is not null, seconds: 5);
        IUnit unit = factory.UnitUnderConstruction!;
        whileBuilding?.Invoke();

        RunUntil(() => unit.BuildableState == BuildableState.Completed, seconds: 60);
        factory.Destroy();
        return unit;
    }

    private float WaitForHit(Cruiser cruiser)
    {
        RunUntil(() => cruiser.Health < cruiser.MaxHealth, seconds: 60);
        return cruiser.MaxHealth - cruiser.Health;
    }
}
