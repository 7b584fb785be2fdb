using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Projectiles;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.WorkingBuildings;

public sealed class TacticalTests : BuildingFixture
{
    [Fact]
    public void BoostsMultiplyAndEndWithTheirBoosters()
    {
        Slot slot = Player.SlotAccessor.GetAllSlots(SlotType.Deck).First(slot => slot.NeighbouringSlots.Any(other => other.Type == SlotType.Deck));
        ShieldStats stats = Build<ShieldGenerator>(Player, Buildings.ShieldGenerator, slot).Shield.Stats;
        Slot boosterSlot = slot.NeighbouringSlots.First(other => other.Type == SlotType.Deck);
        Booster local = Build<Booster>(Player, Buildings.LocalBooster, boosterSlot);
        Assert.Empty(boosterSlot.BoostProviders);

        Booster global = Build<Booster>(Player, Buildings.GlobalBooster);
        Assert.Equal(local.BoostMultiplier * global.BoostMultiplier, stats.BoostMultiplier, 0.001f);

        local.Destroy();
        global.Destroy();
        Assert.Equal(1, stats.BoostMultiplier);
        Assert.All(Player.SlotAccessor.GetEverySlot(), each => Assert.Empty(each.BoostProviders));
    }

    [Fact]
    public void ABoosterQuickensEveryWeapon()
    {
        (BuildingKey Key, float DamagePerS)[] plain = [.. StaticData.BuildingKeys.Select(key => (key, Measure(key))).Where(weapon => weapon.Item2 > 0)];
        Build<Booster>(Player, Buildings.GlobalBooster);
        Assert.All(plain, weapon => Assert.True(Measure(weapon.Key) > 1.1f * weapon.DamagePerS));

        float Measure(BuildingKey key)
        {
            IBuilding building = Build<IBuilding>(Player, key);
            float damagePerS = building.StageObject.GetComponentsInChildren<BarrelController>().Sum(barrel => barrel.DamageCapability.DamagePerS);
            building.Destroy();
            Run(1);
            return damagePerS;
        }
    }

    [Fact]
    public void AControlTowerSpeedsUpItsOwnSidesAircraft()
    {
        AircraftController own = Launch(Player), foreign = Launch(Enemy);
        (float ownSpeed, float foreignSpeed) = (own.VelocityInMPerS, foreign.VelocityInMPerS);

        Booster tower = Build<Booster>(Player, Buildings.ControlTower);
        Assert.Equal(ownSpeed * tower.BoostMultiplier, own.VelocityInMPerS, 0.001f);
        Assert.Equal(foreignSpeed, foreign.VelocityInMPerS);
    }

    [Fact]
    public void MissilesOfAPodReachTheHullPastShipsAndHitSomeOfThose()
    {
        Build<TurretController>(Player, Buildings.MissilePod);
        Unit[] ships = [.. ((float[])[0, 10, 20]).Select(x => ReadyUnits.Launch(Unit(Units.Destroyer).Buildable, new Vector2(x, Constants.WATER_LINE), Enemy))];
        Array.ForEach(ships, ship => ship.OverrideMaxHealthAndFill(1e6f));
        Run(12);
        Assert.False(Enemy.IsFullHealth);
        Run(30);
        Assert.Contains(ships, ship => !ship.IsFullHealth);
    }

    [Fact]
    public void ASpySatelliteLiftsTheFogAndFallsWithItsLauncher()
    {
        Build<StealthGenerator>(Enemy, Buildings.StealthGenerator);
        Place<IBuilding>(Player, Buildings.SpySatelliteLauncher).Destroy();
        Assert.True(Enemy.Fog.IsVisible);

        SatelliteLauncherController launcher = Build<SatelliteLauncherController>(Player, Buildings.SpySatelliteLauncher);
        IUnit satellite = launcher.Satellite!;
        Run(3);
        Assert.False(Enemy.Fog.IsVisible);
        Assert.True(satellite.Position.Y > launcher.Position.Y + 2);

        launcher.Destroy();
        Assert.True(satellite.IsDestroyed && Enemy.Fog.IsVisible);
    }

    [Fact]
    public void EveryOrbitalLaserShowsItsSatellitesDamageOnce()
    {
        Build<IBuilding>(Enemy, Buildings.OrbitalLaser);
        SatelliteLauncherController launcher = Build<SatelliteLauncherController>(Player, Buildings.OrbitalLaser);
        Assert.Equal(Assert.Single(launcher.Satellite!.DamageCapabilities).DamagePerS, Assert.Single(launcher.DamageCapabilities).DamagePerS);
    }

    [Fact]
    public void TheKamikazeSignalSendsTheAircraftOfBothSidesAtTheEnemy()
    {
        AircraftController own = Launch(Player), foreign = Launch(Enemy);
        Run(2);
        Build<KamikazeSignal>(Player, Buildings.KamikazeSignal);
        Run(30);

        Assert.True(own.IsDestroyed && foreign.IsDestroyed);
        Assert.True(Enemy.Health < Enemy.MaxHealth);
        Assert.Equal(Player.MaxHealth, Player.Health);
    }

    [Fact]
    public void ADiveIsNotHeldUpByArmourUnderRepair()
    {
        ChooseVariant(Buildings.AirFactory, new StatVariant { DamageReduction = 0.25f, AoeDamageReduction = 0.35f });
        Building armoured = Build<Building>(Player, Buildings.AirFactory);
        armoured.ShowHealth(20);
        AircraftController diver = Launch(Enemy);
        diver.Position = armoured.Position;
        diver.Kamikaze(Player);
        Run(5);

        Assert.True(armoured.IsDestroyed && diver.IsDestroyed);
        Assert.True(Player.Health < Player.MaxHealth);
    }

    [Theory]
    [InlineData(true, 2, false)]
    [InlineData(true, 4, true)]
    [InlineData(false, 4, true)]
    public void ANukeOutlivesItsLauncherOnlyOnceTheSiloIsOpen(bool isPlayers, int launcherLostAfterS, bool isHit)
    {
        (Cruiser attacker, Cruiser victim) = isPlayers ? (Player, Enemy) : (Enemy, Player);
        Build<IBuilding>(victim, Buildings.GlobeShield);
        IBuilding launcher = Build<IBuilding>(attacker, Buildings.NukeLauncher);
        Run(launcherLostAfterS);
        launcher.Destroy();
        Run(40);

        Assert.Equal(isHit, victim.Health < victim.MaxHealth);
        Assert.Empty(Host.Scenes.FindAll<NukeController>(includeInactive: true));
    }

    private AircraftController Launch(Cruiser cruiser)
    {
        Factory factory = Build<Factory>(cruiser, Buildings.AirFactory);
        factory.StartBuildingUnit(Unit(Units.Bomber));
        Host.Advance();
        IUnit aircraft = factory.UnitUnderConstruction!;
        aircraft.FinishConstruction();
        factory.StopBuildingUnit();
        return (AircraftController)aircraft;
    }
}
