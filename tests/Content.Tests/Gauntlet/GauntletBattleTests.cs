using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Content.Tests.Hud;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Gauntlet;

public sealed class GauntletBattleTests : HudFixture
{
    private readonly GauntletRunModel _run = GauntletRunModel.StartNewRun(exoIndex: 0, seed: 3);

    public static TheoryData<string> HullsOnSale =>
        [.. Enum.GetValues<GauntletGrade>().SelectMany(GauntletShopSystem.BandForGrade).Select(hull => hull.PrefabName).Distinct()];

    private GauntletBattleUiController Ui => God.GauntletUi!;

    private float TimeScale => Host.Clock.TimeScale.Value;

    [Fact]
    public void ACardIsPaidForOnceAndStandsAsItsVariant()
    {
        GauntletDeckCard card = _run.Deck[0] = new GauntletDeckCard(Buildings.AirTurret, GauntletVariantType.RapidFire);
        Assert.True(card.TryGetVariantIndex(out int variant));
        Begin();
        Assert.True(Driver.Sees("+2"));

        GauntletEconomy.GrantCredits(_run, 100);
        Driver.PlaceCard(0);

        IBuilding turret = Assert.Single(Player.BuildingMonitor.AliveBuildings);
        Assert.Equal((BuildableState.Completed, variant), (turret.BuildableState, turret.VariantIndex));
        Assert.Equal((150 - 27, 6), (_run.Credits, _run.Deck.Count));
        Assert.Equal("$123", Hud.Currency.CreditsText.Text);
        Assert.DoesNotContain(MarkedSlots, slot => slot.IsFree);
    }

    [Fact]
    public void ACardHeldOverASlotLightsItsBeacon()
    {
        _run.Deck[0] = new GauntletDeckCard(Buildings.AirTurret);
        Begin();
        Driver.Hover("GauntletCard_0");
        Host.PressAt(Host.Input.PointerPosition);
        SceneObject marker = MarkerOf(MarkedSlots.First());
        SceneObject beacon = marker.GetChild("BuildingPlacementBeacon");

        Host.MovePointer(Host.Screen.Size / 2);
        Assert.False(beacon.IsActive);
        Host.MovePointer(Host.Drawing.MainCamera!.WorldToScreen(marker.Transform.Position2D));
        Assert.True(beacon.IsActive);
    }

    [Fact]
    public void NothingIsBuiltWithoutACardThatCanBePaidFor()
    {
        Begin();
        foreach (KeyCode key in Enum.GetValues<KeyCode>().Except([KeyCode.Escape]))
        {
            Driver.Press(key);
            Assert.Empty(MarkedSlots);
        }

        Driver.Click("GauntletCard_4");
        FactoryProvider.Orders.PlaceBuilding(Player.SlotAccessor.GetFreeSlots(SlotType.Platform)[0], PrefabFactory.GetBuildingWrapperPrefab(Buildings.Artillery));
        Assert.Empty(MarkedSlots);
        Assert.Empty(Player.BuildingMonitor.AliveBuildings);

        GauntletEconomy.GrantCredits(_run, 100);
        Driver.Click("GauntletCard_4");
        Assert.NotEmpty(MarkedSlots);
        Driver.Click("SellButton");
        Assert.Equal((150 + 42, 6), (_run.Credits, _run.Deck.Count));
        Assert.Empty(MarkedSlots);
    }

    [Fact]
    public void WhoeverPlaysTheLastCardIsDealtAHandThatCantBeTurnedIntoMoney()
    {
        _run.Deck.RemoveAll(card => card.PrefabName != Buildings.AirTurret.PrefabName);
        Begin();
        Driver.PlaceCard(0);
        Assert.Equal(GauntletConstants.StarterDeckBuildings, _run.Deck.Select(card => card.BuildingKey));

        int credits = _run.Credits;
        for (int i = 0; i < 7; i++)
        {
            Driver.Click("GauntletCard_0");
            Driver.Click("SellButton");
        }

        Assert.Equal((credits, 3), (_run.Credits, _run.Deck.Count));
    }

    [Fact]
    public void ShipsAreLaunchedOnTheWaterUntilThereAreTen()
    {
        _run.Deck.InsertRange(0, Enumerable.Repeat(new GauntletDeckCard(Units.AttackBoat), 11));
        _run.Credits = 1000;
        Begin();
        Driver.Click("OverviewButton");
        Driver.Wait(SettlingTimeInS);

        Driver.Drag("GauntletCard_0", Ui.UnitDropPoint.SceneObject);
        IUnit boat = Assert.Single(Player.UnitMonitor.AliveUnits);
        Assert.Equal(Constants.WATER_LINE + boat.YSpawnOffset, boat.Position.Y, 0.2f);
        for (int i = 0; i < 10; i++)
        {
            Driver.Click("GauntletCard_0");
            Driver.Click(Ui.UnitDropPoint.SceneObject);
        }

        Assert.Equal((10, 940, 0), (Player.UnitMonitor.AliveUnits.Count, _run.Credits, Ui.PlacementService.SelectedHandIndex));

        boat.Destroy();
        Driver.Click("RightCruiserButton");
        Driver.Wait(SettlingTimeInS);
        Driver.Click("GauntletCard_0");
        Driver.Wait(SettlingTimeInS);
        Driver.Click(Ui.UnitDropPoint.SceneObject);
        Assert.Equal(10, Player.UnitMonitor.AliveUnits.Count);
    }

    [Fact]
    public void TheBossComesAfterTheWavesAndTheLoot()
    {
        Begin();
        Player.MakeInvincible();
        int units = 0;
        Enemy.UnitMonitor.UnitStarted += (_, _) => units++;
        Host.Screen.Resize(new Vector2(1200, 900));
        Driver.Click("RightCruiserButton");
        Enemy.TakeDamage(100, null);

        RunUntil(() => Ui.BattleDirector.LootPending, GauntletWaveComposition.EstimatePreBossDurationS(1) + 1);
        Assert.Equal((24, 115, 0), (units, Enemy.Position.X, Enemy.BuildingMonitor.AliveBuildings.Count));
        Assert.InRange(Host.Drawing.MainCamera!.Transform.Position2D.X, 25, 45);
        Assert.True(Enemy.IsFullHealth);

        GauntletLootBoxOffer third = GauntletLootBoxSystem.RollPreBossOffers(_run, GauntletSeeds.PreBossLoot(_run))[2];
        Driver.TakeCrate(2);
        Assert.Equal((35, 1), (Enemy.Position.X, TimeScale));
        Assert.Equal((50 + 60 + third.HiddenCredits, third.HiddenCoins), (_run.Credits, _run.Coins));
        Assert.Equal(third.HiddenCard, _run.Deck.ElementAtOrDefault(7));
        Assert.Equal(0.4f * PrefabFactory.GetCruiserPrefab(Ui.BattleDirector.BossController.BossHull).MaxHealth, Enemy.MaxHealth);
        RunUntil(() => Enemy.BuildingMonitor.AliveBuildings.Count > 0, seconds: 10);
        Assert.False(Driver.Shows("GauntletTimeline"));

        // It builds what the campaign has yet to unlock.
        Assert.False(Game.IsBuildingUnlocked(Buildings.ShieldGenerator));
        RunUntil(() => Enemy.BuildingMonitor.AliveBuildings.Any(own => own.PrefabName == Buildings.ShieldGenerator.PrefabName), seconds: 180);
    }

    [Fact]
    public void OwnShipsWaitForTheBossWhereItWillCome()
    {
        Begin();
        Player.MakeInvincible();
        Unit boat = ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(Units.AttackBoat).Buildable, new Vector2(0, Constants.WATER_LINE), Player);
        boat.OverrideMaxHealthAndFill(1e6f);

        RunUntil(() => Ui.BattleDirector.LootPending, GauntletWaveComposition.EstimatePreBossDurationS(1) + 1);
        Driver.TakeCrate(0);
        RunUntil(() => !Enemy.IsFullHealth, seconds: 10);
    }

    [Fact]
    public void ABossWithoutWavesComesAsSoonAsACrateIsChosen()
    {
        _run.Round = 40;
        Begin();
        Driver.TakeCrate(0);
        Assert.True(Ui.BattleDirector.BossVisible);
    }

    [Fact]
    public void OnlyACarrierThatIsDestroyedPaysAndItsCratesDriftAboard()
    {
        GauntletTreasureTestMode.SpawnCarriersAtRoundStart = true;
        Begin();
        Player.MakeInvincible();
        Unit chinook = (Unit)Enemy.UnitMonitor.AliveUnits.Single(unit => unit.PrefabName == Units.LootChinook.PrefabName);
        ((Unit)Enemy.UnitMonitor.AliveUnits[0]).RemoveFromScene();
        chinook.Destroy();
        Assert.Equal(56, _run.Credits);

        Driver.Click("FastForwardButton");
        RunUntil(() => Ui.Loot.DropView.IsShowing, seconds: 60);
        Assert.False(Ui.Loot.TryCollect(1));

        // The menu has a pause of its own, and no second try.
        Driver.Press(KeyCode.Escape);
        Assert.False(Driver.Shows("RetryButton"));
        Driver.Click("ResumeButton");
        Assert.Equal(0, TimeScale);

        Driver.TakeCrate(2);
        Assert.Equal(2, TimeScale);
        Assert.Null(Host.Scenes.Active.Find<GauntletTreasureCrate>());
    }

    [Fact]
    public void ACrateCanBeTappedAndARepairMendsHalf()
    {
        Begin();
        Driver.Click("OverviewButton");
        GauntletTreasureDrop.SpawnCrates([new Vector2(0, 5), new Vector2(2, 5)]);
        Driver.Click(Host.Scenes.Active.Find<GauntletTreasureCrate>()!.SceneObject);
        Assert.Equal([true, true, false], Ui.Loot.DropView.Boxes.Select(box => box.SceneObject.IsActive));

        ITarget[] damaged = [Player, Build(Player, Buildings.Artillery)];
        foreach (ITarget target in damaged)
            target.TakeDamage(0.75f * target.MaxHealth, null);
        GauntletLootBoxSystem.ApplyChoice(_run, GauntletLootBoxOffer.CreateHp(), Player);
        Assert.All(damaged, target => Assert.Equal(0.75f * target.MaxHealth, target.Health));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PerksActOnThePlayersSideAlone(bool comeOutOfCrates)
    {
        GauntletPerkOffer[] perks = [.. GauntletPerkCatalog.AllPerkTypes.Select(perk => new GauntletPerkOffer(perk, GauntletGrade.Legendary))];
        _run.Round = 15;
        if (!comeOutOfCrates)
            _run.Perks.AddRange(perks.Select(perk => perk.ToEntry()));
        Begin();
        float hullHealth = PrefabFactory.GetCruiserPrefab(Hulls.Trident).MaxHealth;
        Player.TakeDamage(Player.MaxHealth / 2, null);
        if (comeOutOfCrates)
            Array.ForEach(perks, perk => GauntletLootBoxSystem.ApplyChoice(_run, GauntletLootBoxOffer.CreatePerk(perk), Player));
        Assert.Equal((1.5f * hullHealth, 0.75f * hullHealth), (Player.MaxHealth, Player.Health));

        // Health, damage, rate of fire, range, and more shots in a burst; a single shot is a burst of one.
        Assert.Equal([1.5f, 2.25f, 2.25f, 1.5f, 1], Compare(cruiser => Build(cruiser, Buildings.ShipTurret)));
        Assert.Equal([1.5f, 2.25f, 2.25f, 1.5f, 1], Compare(cruiser => Build(cruiser, Buildings.SamSite)));
        Assert.Equal([1.5f, 2.25f, 2.25f, 1, 1], Compare(cruiser => Build(cruiser, Buildings.Artillery)));
        Assert.Equal([1.5f, 2.25f, 2.25f, 1, 1], Compare(cruiser => Build(cruiser, Buildings.MissilePod)));
        Assert.Equal([1.5f, 2.25f, 2.25f, 1, 1], Compare(cruiser =>
            ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(Units.AttackBoat).Buildable, cruiser.Position, cruiser)));

        ShieldGenerator own = (ShieldGenerator)Build(Player, Buildings.ShieldGenerator);
        ShieldGenerator plain = (ShieldGenerator)Build(Enemy, Buildings.ShieldGenerator);
        Assert.Equal(
            [2.25f, 1.5f, 1.5f],
            Ratios([own.Health, own.Shield.Health, own.Shield.Stats.ShieldRechargeRatePerS], [plain.Health, plain.Shield.Health, plain.Shield.Stats.ShieldRechargeRatePerS]));
    }

    [Fact]
    public void AMortarThatReachesFurtherStillHits()
    {
        _run.Perks.Add(new GauntletPerkEntry(GauntletPerkType.TurretRange, GauntletGrade.Legendary));
        Begin();
        Build(Player, Buildings.Mortar);
        Unit boat = ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(Units.AttackBoat).Buildable, new Vector2(0, Constants.WATER_LINE), Enemy);
        int hits = 0;
        boat.OverrideMaxHealthAndFill(10_000);
        boat.Damaged += (_, _) => hits++;
        RunUntil(() => hits > 5, seconds: 40);
    }

    [Fact]
    public void EveryArmedCardHitsHarderForThePerksOfItsKind()
    {
        GauntletPerkType[] perks =
            [GauntletPerkType.UnitDamage, GauntletPerkType.TurretDamage, GauntletPerkType.OffensiveDamage, GauntletPerkType.UltraDamage];
        _run.Perks.AddRange(perks.Select(perk => new GauntletPerkEntry(perk, GauntletGrade.Legendary)));
        Begin();

        BuildableKey[] cards = [Buildings.LasCannon, Buildings.RocketLauncher, Buildings.Broadsides, Buildings.RailCannon, Units.Fighter];
        Assert.All(cards, key => Assert.Equal(1.5f, DamagePerS(Player, key) / DamagePerS(Enemy, key), 0.01f));

        float DamagePerS(Cruiser cruiser, BuildableKey key)
        {
            IBuildable armed = key is BuildingKey building
                ? Build(cruiser, building)
                : ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(key).Buildable, cruiser.Position, cruiser);
            float damage = BarrelOf(armed).DamageCapability.DamagePerS;
            armed.Destroy();
            Driver.Wait(SettlingTimeInS);
            return damage;
        }
    }

    [Theory]
    [MemberData(nameof(HullsOnSale))]
    public void EveryHullOnSaleCanLaunchAUnit(string name)
    {
        HullKey hull = new(name);
        _run.ApplyPurchasedHull(hull, GauntletShopSystem.GetHullLooks(hull)[^1]);
        _run.Deck.Insert(0, new GauntletDeckCard(Units.AttackBoat));
        Begin();

        Driver.Click("GauntletCard_0");
        Driver.Wait(SettlingTimeInS);
        Driver.Click(Ui.UnitDropPoint.SceneObject);

        Assert.Single(Player.UnitMonitor.AliveUnits);
        Assert.Equal(_run.PlayerBodykitIndex, Player.BodykitId);
    }

    private static float[] Ratios(float[] own, float[] plain) => [.. own.Zip(plain, (one, other) => MathF.Round(one / other, 2))];

    private static BarrelController BarrelOf(IBuildable armed) => armed.StageObject.GetRequiredComponentInChildren<BarrelController>();

    private static float[] Measure(IBuildable armed) =>
        [armed.Health, BarrelOf(armed).ProjectileStats.Damage, BarrelOf(armed).TurretStats.FireRatePerS, BarrelOf(armed).TurretStats.RangeInM];

    private float[] Compare(Func<Cruiser, IBuildable> create)
    {
        (IBuildable own, IBuildable plain) = (create(Player), create(Enemy));
        return [.. Ratios(Measure(own), Measure(plain)), BarrelOf(own).TurretStats.BurstSize - BarrelOf(plain).TurretStats.BurstSize];
    }

    private void Begin()
    {
        Game.GauntletRun = _run;
        Start(GameMode.Gauntlet, 1);
        foreach (Cruiser cruiser in (Cruiser[])[Player, Enemy])
            cruiser.Boosts.ToList().ForEach(cruiser.RemoveBoost);
        Driver.Wait(SettlingTimeInS);
    }
}
