using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Projectiles;
using Ironwake.PvP.Battle;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.PvP.Tests;

/// <summary>Where an online battle goes another way than a lone one.</summary>
public sealed class OnlineRulesTests : DuelFixture
{
    [Fact]
    public void AFreshPlayerHasFullMenusAndTheHostsSettingsCheatNobody()
    {
        Host.Do(_ => DataProvider.SettingsManager.RichMode = DataProvider.SettingsManager.TurboMode = true);
        StartBattle();
        Host.Do(_ => Build(Left, Buildings.ShipTurret, isFinished: false));
        Run(5);

        Assert.Equal((4, 4), Host.Ask(_ => (Left.DroneManager.NumOfDrones, Right.DroneManager.NumOfDrones)));
        Assert.Equal(5 * 4 * 2, Host.Ask(_ => Left.BuildingMonitor.AliveBuildings[0] is var turret ? turret.BuildProgress * turret.CostInDroneS : 0), 1f);
        Assert.Equal(5, Host.Ask(_ => God.Orders.OpponentsLoadout!.ToLoadout(Hulls.Trident, -1).GetBuildingListSize(BuildingCategory.Offence)));
    }

    [Fact]
    public void WhateverASideLosesCountsForTheOther()
    {
        StartBattle();
        Host.Do(_ =>
        {
            Build(Left, Buildings.ShipTurret).Destroy();
            ((IFactory)Build(Left, Buildings.NavalFactory)).StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(Units.Frigate));
        });
        Run(1);
        Host.Do(_ => Left.BuildingMonitor.AliveBuildings.OfType<IFactory>().Single().TakeDamage(float.MaxValue, Right));
        Assert.Equal((1, 2), Host.Ask(_ => LossesOfLeft()));

        Host.Do(_ =>
        {
            Launch(Right, Units.SpyPlane, x: 20);
            Build(Left, Buildings.KamikazeSignal);
        });
        RunUntil(() => Host.Ask(_ => Right.UnitMonitor.AliveUnits.Count == 0), seconds: 20);
        Assert.Equal((1, 0), Host.Ask(_ => PvPBattleSceneGodServer.Instance is { } server
            ? (server.DeadBuildablesLeft[TargetType.Aircraft].GetTotalDestroyed(), server.DeadBuildablesRight[TargetType.Aircraft].GetTotalDestroyed())
            : default));

        static (long Ships, long Buildings) LossesOfLeft() => PvPBattleSceneGodServer.Instance!.DeadBuildablesRight is var losses
            ? (losses[TargetType.Ships].GetTotalDestroyed(), losses[TargetType.Buildings].GetTotalDestroyed())
            : default;
    }

    [Fact]
    public void ThePointerDoesNotMoveTheCameraWhileTheBattleLoads()
    {
        LoadBattle();
        RunUntil(() => Guest.Ask(_ => God is { CameraComponents: not null }), seconds: 20);
        Guest.Do(game =>
        {
            game.Host.Input.ReportWheel(new Vector2(0, -1));
            game.Host.Input.ReportPointer(new Vector2(2, 300));
        });
        Advance();
        Guest.Do(game => game.Host.Input.ReportPointer(new Vector2(400, 300)));
        RunUntil(() => Guest.Ask(_ => God is { IsReady: true }), seconds: 20);
        Run(2);

        Assert.InRange(Guest.Ask(_ => MathF.Abs(God.CameraComponents.MainCamera.Position.X - Right.Position.X)), 0, 5);
    }

    [Fact]
    public void ARocketCanBeShotDownOnlyInItsFirstFifteenSeconds()
    {
        StartBattle();
        Host.Do(_ =>
        {
            ProjectileStats slow = new() { MaxVelocityInMPerS = 1, CruisingAltitudeInM = 20 };
            PrefabFactory.GetProjectile<RocketController>(
                ProjectileType.Rocket, new(new Vector3(0, 5, 0), slow, Vector2.UnitY, TargetFilter: null, Left, Target: Right));
        });

        Run(14);
        Assert.Equal((true, true), Host.Ask(game => Flight(game)));
        Run(2);
        Assert.Equal((true, false), Host.Ask(game => Flight(game)));

        static (bool Flies, bool IsExposed) Flight(GameDevice game) =>
            (game.Host.Scenes.Active.Find<RocketController>() is { IsActiveAndAlive: true }, game.Host.Scenes.Active.Find<RocketTarget>().IsAlive());
    }

    [Fact]
    public void APiercingShotGoesThroughWhatIsImmune()
    {
        StartBattle();
        Host.Do(_ =>
        {
            Unit immune = Launch(Right, Units.Frigate, x: 0);
            immune.SetHealthState(HealthTrackerState.Immutable);
            Launch(Right, Units.Frigate, x: 10);
            ProjectileStats slug = new() { Damage = 50, IsPiercing = true };
            PrefabFactory.GetProjectile<ProjectileController>(
                ProjectileType.ShellSmall, new(new Vector3(-10, immune.Position.Y, 0), slug, new Vector2(40, 0), new FactionTargetFilter(Faction.Reds), Left));
        });
        Run(1);

        Assert.Equal([0, 50], Guest.Ask(_ => Right.UnitMonitor.AliveUnits.Select(ship => ship.MaxHealth - ship.Health).ToArray()));
    }

    [Fact]
    public void ASatelliteIsItsLaunchersVariantAndKeepsItsPlainWeapon()
    {
        const int RefinedOrbitalLaser = 325;
        Guest.Do(_ => DataProvider.GameModel.PlayerLoadout.SelectedVariants = [RefinedOrbitalLaser]);
        StartBattle();

        (int Variant, float Range) plain = Host.Ask(_ => Describe(Build(Left, Buildings.OrbitalLaser)));
        Assert.Equal((RefinedOrbitalLaser, plain.Range), Host.Ask(_ => Describe(Build(Right, Buildings.OrbitalLaser))));

        static (int, float) Describe(IBuilding launcher)
        {
            IUnit satellite = ((SatelliteLauncherController)launcher).Satellite!;
            return (satellite.VariantIndex, satellite.StageObject.GetRequiredComponentInChildren<BarrelController>().TurretStats.RangeInM);
        }
    }

    [Fact]
    public void EveryOnlineKeyLeadsToItsTemplate() => Host.Do(game =>
    {
        VariantPrefab variant = new() { Parent = ParentBuildable.NukeLauncher };
        Assert.Equal("Prefabs/PvP/BattleScene/Buildables/Buildings/Ultras/PvPNukeLauncher", variant.GetPvPPrefabKey()!.PrefabPath);
        Assert.IsType<NukeLauncherController>(variant.GetPvPBuilding());
        Assert.IsType<BomberController>(new VariantPrefab { Parent = ParentBuildable.Bomber }.GetPvPUnit());

        Assert.Equal(34, PvPStaticPrefabKeys.HullKeyByType.Count(hull => hull.Value.PrefabName == hull.Key.ToString()));
        Assert.Equal(Hulls.Trident, PvPStaticPrefabKeys.HullKeyFromType(HullType.ManOfWarBoss));
        Assert.Contains("ManOfWarBoss", Assert.Single(game.TakeErrors()));
    });

    [Fact]
    public void ASetUpThatTheOpponentNeverFinishesIsGivenUp()
    {
        LoadBattle();
        Guest.IsFrozen = true;
        Run(36);

        Assert.False(Host.Ask(_ => God is { IsReady: true }));
        Assert.Contains("Loading assets timeout", Assert.Single(Host.Ask(game => game.TakeErrors())));
    }
}
