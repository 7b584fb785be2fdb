using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Scenes.BattleScene;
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
        float usualDamage = MeasureCiws();

        DataProvider.GameModel.PlayerLoadout.SelectedVariants.Add(rapidFire);

        Assert.InRange(MeasureCiws() / usualDamage, 1.2f, 1.5f);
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

    private float MeasureCiws()
    {
        StartWithoutOpponent();
        Target[] fighters = [(Target)Produce(Enemy, Keys.Units.SteamCopter), (Target)Build(Player, Keys.Buildings.CIWS)];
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
