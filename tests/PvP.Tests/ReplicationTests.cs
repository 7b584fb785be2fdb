using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Beams;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Replication;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Time;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.PvP.Tests;

/// <summary>Both see the same battle.</summary>
public sealed class ReplicationTests : DuelFixture
{
    private const int SpareDrones = 150;

    private static Cruiser[] Both => [Left, Right];

    [Fact]
    public void BothSeeTheSameWhateverIsBuiltAndThenALoneBattleIsLoneAgain()
    {
        (Network.DelayInS, Network.JitterInS) = (0.15f, 0.05f);
        Host.Do(_ => ChooseVariants(VariantTypes.Robust));
        Guest.Do(_ => ChooseVariants(VariantTypes.RapidFire));
        StartBattle();
        Host.Do(_ => Array.ForEach(Both, MakeMighty));

        HashSet<string> completed = [];
        for (int next = 0; next < Host.Ask(_ => PvPStaticPrefabKeys.PvPBuildings.Count);)
        {
            int first = next;
            next = Host.Ask(_ => BuildFrom(first));
            FightAndCompare(completed, rounds: 5);
            Host.Do(_ => Array.ForEach(Both, SendRaiders));
            FightAndCompare(completed, rounds: 7);

            // A stray shot would end a building that has only just begun.
            Host.Do(_ => DestroyAll());
            Run(10);
        }

        Host.Do(_ => Array.ForEach(Both, BuildFactoriesAndDefence));
        foreach (string unit in Host.Ask(_ => PvPStaticPrefabKeys.PvPUnits.Select(key => key.PrefabName).ToArray()))
        {
            Host.Do(_ => Array.ForEach(Both, cruiser => Produce(cruiser, unit)));
            for (int tries = 0; tries < 4 && !completed.Contains(unit); tries++)
                FightAndCompare(completed, rounds: 5);
        }

        string[] kinds = Host.Ask(_ => PvPStaticPrefabKeys.PvPBuildings.Concat<PrefabKey>(PvPStaticPrefabKeys.PvPUnits)
            .Select(key => key.PrefabName).Append("SpySatellite").Append("Deathstar").ToArray());
        Assert.Equal("", string.Join(' ', kinds.Except(completed)));
        Assert.True(Guest.Ask(game => game.Host.Scenes.Active.FindAll<Unit>(includeInactive: true).Max(unit => unit.Life)) > 2);

        Guest.Do(game =>
        {
            NetSession.Current!.Shutdown();
            ApplicationModel.Mode = GameMode.Campaign;
            game.Host.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The lone battle");
        });
        Host.IsFrozen = true;
        RunUntil(() => Guest.Ask(game => game.Host.Scenes.Active.Find<BattleSceneGod>() is { IsReady: true }), seconds: 10);
        RunUntil(() => Guest.Ask(_ => BattleSceneGod.Instance!.AICruiser.BuildingMonitor.AliveBuildings.Count > 1), seconds: 120);
        Assert.True(Guest.Ask(game => FactoryProvider.Role == BattleRole.Lone && game.Host.Scenes.Active.Find<NetComponent>() is null));
    }

    [Theory]
    [InlineData(nameof(Buildings.LasCannon), nameof(LaserEmitter))]
    [InlineData(nameof(Buildings.IonCannon), nameof(IonBeamEmitter))]
    public void ABeamComesAndGoes(string building, string emitter)
    {
        StartBattle();
        Host.Do(_ => Build(Left, Buildings.AllKeys.Single(key => key.PrefabName == building)));

        RunUntil(IsFiring, seconds: 30);
        RunUntil(() => !IsFiring(), seconds: 30);

        bool IsFiring() => Guest.Ask(game => emitter == nameof(LaserEmitter)
            ? game.Host.Scenes.Active.Find<LaserEmitter>() is { IsLaserFiring.Value: true, BeamEnd.X: > 0 }
            : game.Host.Scenes.Active.Find<IonBeamEmitter>() is { IsFiring: true });
    }

    [Fact]
    public void TheGuestSeesLightningAndAHackersPulse()
    {
        StartBattle();
        Host.Do(_ =>
        {
            Build(Right, Buildings.TeslaCoil);
            Build(Right, Buildings.RocketHacker);
            Build(Left, Buildings.RocketLauncher);
        });
        Run(Moment);
        Guest.Do(game =>
        {
            game.Host.Scenes.Active.Find<LightningEmitter>()!.Struck += _ => Log.Information("struck");
            game.Host.Scenes.Active.Find<LaserEmitter>()!.Pulsed += _ => Log.Information("pulsed");
        });
        Host.Do(_ => Launch(Left, Units.SteamCopter, Right.Position.X - 5));

        foreach (string sight in (string[])["struck", "pulsed"])
            RunUntil(() => Guest.Ask(game => game.Lines.Any(line => line.EndsWith(sight, StringComparison.Ordinal))), seconds: 60);
    }

    [Fact]
    public void ANukeFliesOnBothDevicesAndTheGuestKnowsWhatSankIt()
    {
        StartBattle();
        Host.Do(_ => Right.TakeDamage(Right.MaxHealth / 2, damageSource: null));
        Host.Do(_ => Build(Left, Buildings.NukeLauncher));
        Host.Do(_ => Build(Right, Buildings.DroneStation));

        RunUntil(() => Guest.Ask(game => game.Host.Scenes.Active.Find<NukeController>()?.Position.X > 0), seconds: 60);
        RunUntil(() => Guest.Ask(_ => Right.IsDestroyed), seconds: 60);

        Assert.True(Guest.Ask(_ => Right.LastDamagedSource is INukeLauncher && Right.BuildingMonitor.AliveBuildings.Count == 0));
        Assert.Equal(
            Host.Ask(_ => 2 * (long)Right.MaxHealth),
            Guest.Ask(_ => SynchedServerData.Instance!.Left.DestructionScore.Value));
    }

    [Fact]
    public void FogHidesEachCruiserFromItsEnemyOnly()
    {
        StartBattle();
        Host.Do(_ => Array.ForEach(Both, cruiser => Build(cruiser, Buildings.StealthGenerator)));
        Run(3);

        Assert.Equal((0, 1), Host.Ask(_ => Covers()));
        Assert.Equal((1, 0), Guest.Ask(_ => Covers()));

        static (float, float) Covers() => (((FogOfWar)Left.Fog).Cover, ((FogOfWar)Right.Fog).Cover);
    }

    [Fact]
    public void OnBothDevicesTheCaptainsTakeNoteOfLostBuildingsAndShipsButNotOfAircraft()
    {
        StartBattle();
        Expect(() => Host.Do(_ => Launch(Left, Units.Bomber, x: 0).Destroy()), "idle idle");
        Expect(() => Host.Do(_ => Launch(Left, Units.Frigate, x: 0).Destroy()), "angry (happy|taunt)");
        Expect(() => Host.Do(_ => Build(Right, Buildings.DroneStation).Destroy()), "(happy|taunt) angry");
        Expect(() => Host.Do(_ => Left.Destroy()), "angry happy");

        void Expect(Action lose, string moods)
        {
            lose();
            Run(Moment);
            Assert.All([Host, Guest], device => Assert.Matches(
                moods, device.Ask(_ => $"{God.OnlineHud.Captains.LeftAnimator.State} {God.OnlineHud.Captains.RightAnimator.State}")));
            Run(1);
        }
    }

    [Fact]
    public void EachPlayerIsPaidForTheirOwnGeneratorOnly()
    {
        StartBattle();
        (long host, long guest) = (Host.Ask(_ => Credits()), Guest.Ask(_ => Credits()));
        int pay = Host.Ask(_ => ((CreditGenerator)Build(Right, Buildings.CreditGenerator1)).CreditsPerTick);
        Run(11);

        Assert.Equal((host, guest + pay), (Host.Ask(_ => Credits()), Guest.Ask(_ => Credits())));

        static long Credits() => DataProvider.GameModel.Credits;
    }

    [Fact]
    public void TheGuestLeavesAHostThatSpawnsWhatTheOnlineTablesLack()
    {
        StartBattle();
        Host.Do(game => game.Host.Scenes.Active.Create("Intruder")
            .AddComponent(new NetObject { Key = new PvPPrefabKey(Units.TeslaTurtle).PrefabPath }).Spawn());
        Run(Moment);

        Assert.True(Guest.Ask(game => game.Host.Scenes.Active.Find<Unit>() is null && NetSession.Current is not { IsListening: true }));
    }

    private static void ChooseVariants(string type) => DataProvider.GameModel.PlayerLoadout.SelectedVariants =
        [.. StaticData.Variants.Where(variant => !variant.IsSpare && variant.VariantNameStringKeyBase == type).Select(variant => variant.Index)];

    private static void MakeMighty(Cruiser cruiser)
    {
        cruiser.MakeInvincible();
        cruiser.DroneManager.NumOfDrones += SpareDrones;
    }

    /// <summary>Begins the same kinds on both sides while there is room, and returns the next kind.</summary>
    private static int BuildFrom(int first)
    {
        const int MostAtOnce = 4;
        BuildingKey[] kinds = [.. PvPStaticPrefabKeys.PvPBuildings.Skip(first).Take(MostAtOnce)];
        foreach (BuildingKey kind in kinds)
        {
            if (!Left.SlotAccessor.IsSlotAvailableForPlayer(PrefabFactory.GetBuildingWrapperPrefab(kind).Buildable.SlotSpecification))
                break;

            // Quickly, so that the dearest are ready before the others have shot them down.
            foreach (Cruiser cruiser in Both)
                Build(cruiser, kind, isFinished: false).BuildProgressBoostable.BoostMultiplier = 3;
            first++;
        }

        return first;
    }

    private static void SendRaiders(Cruiser cruiser)
    {
        Launch(cruiser, Units.Frigate, -cruiser.Position.X / 3);
        Launch(cruiser, Units.SteamCopter, -cruiser.Position.X / 2);
    }

    private static void DestroyAll()
    {
        foreach (ITarget target in Both.SelectMany(cruiser => cruiser.BuildingMonitor.AliveBuildings.Concat<ITarget>(cruiser.UnitMonitor.AliveUnits)).ToList())
            target.Destroy();
    }

    private static void BuildFactoriesAndDefence(Cruiser cruiser)
    {
        foreach (BuildingKey kind in (BuildingKey[])[Buildings.AirFactory, Buildings.NavalFactory, Buildings.FlakTurret, Buildings.TeslaCoil])
        {
            Target building = (Target)Build(cruiser, kind);
            if (building is IFactory)
                building.SetHealthState(HealthTrackerState.Immutable);
        }
    }

    /// <summary>The other factory rests, and the slipway is cleared.</summary>
    private static void Produce(Cruiser cruiser, string unit)
    {
        UnitKey key = Units.AllKeys.Single(key => key.PrefabName == unit);
        foreach (IUnit old in cruiser.UnitMonitor.AliveUnits.Where((alive, age) => age % 2 == 0 || alive is IShip).ToList())
            old.Destroy();
        foreach (IFactory factory in cruiser.BuildingMonitor.AliveBuildings.OfType<IFactory>())
        {
            if (factory.UnitCategory == key.UnitCategory)
                factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(key));
            else
                factory.PauseBuildingUnit();
        }
    }

    /// <summary>All that lives, in the order in which it began.</summary>
    private static Target[] FindLiving() =>
    [
        .. NetSession.Current!.Objects!.Spawned
            .SelectMany(thing => thing.SceneObject.GetComponentsInChildren<PvPTarget>().Where(target => target.Object == thing))
            .Select(target => target.Target)
            .Where(target => !target.IsDestroyed),
    ];

    private static string Describe(Target target) => $"{target.Faction} {target.MaxHealth:F0} " + target switch
    {
        Cruiser cruiser => $"hull, {cruiser.Status.NumOfDrones.Value} drones, idle {cruiser.Status.AreDronesIdle.Value}, fog {cruiser.Fog.IsVisible}, "
            + $"slots {string.Concat(cruiser.SlotAccessor.GetEverySlot().Select(slot => $"{slot.IsFree}{slot.NumOfPlacements}{slot.BoostProviders.Count} "))}"
            + $"{cruiser.UnitMonitor.AliveUnits.Count} units",
        Building building => $"{Describe((IBuildable)building)} {building.VariantIndex}, repair {building.ParentCruiser!.Status.GetRepairDrones(building).Value} "
            + (building is IFactory factory ? $"{factory.UnitWrapper?.Buildable.PrefabName} {factory.IsUnitPaused.Value} {factory.UnitUnderConstruction?.PrefabName}" : "")
            + (building as DroneProvider)?.TotalDronesProvided,
        Unit unit => $"{Describe((IBuildable)unit)} {unit.VariantIndex} {unit.Rotation.IsMirrored} {(unit as IShip)?.IsMoving}",
        _ => "shield",
    };

    private static string Describe(IBuildable buildable) =>
        $"{buildable.PrefabName} {buildable.BuildableState == BuildableState.Completed} {buildable.DroneConsumer?.NumOfDrones}";

    private static (string What, float Health, float X, float Y, float Progress)[] Survey() =>
    [
        .. FindLiving().Select(target =>
            (Describe(target), target.Health, target.Position.X, target.Position.Y, (target as IBuildable)?.BuildProgress ?? 0)),
        ($"{GameHost.Current.Scenes.Active.FindAll<ProjectileControllerBase>().Count(shot => shot.IsActiveAndAlive)} shots", 0, 0, 0, 0),
    ];

    private void FightAndCompare(HashSet<string> completed, int rounds)
    {
        for (int round = 0; round < rounds; round++)
        {
            Run(1.5f);
            completed.UnionWith(Guest.Ask(_ => FindLiving().OfType<IBuildable>()
                .Where(built => built.BuildableState == BuildableState.Completed).Select(built => built.PrefabName).ToArray()));
            if (round % 2 == 0)
                Compare();
        }
    }

    /// <summary>The battle stands still until the link has drained.</summary>
    private void Compare()
    {
        SetTimeScale(0);
        Run(Moment);
        var (real, shown) = (Host.Ask(_ => Survey()), Guest.Ask(_ => Survey()));
        Assert.Equal(string.Join('\n', real.Select(thing => thing.What)), string.Join('\n', shown.Select(thing => thing.What)));
        foreach (var (one, other) in real.Zip(shown))
        {
            Assert.True(
                MathF.Abs(one.Health - other.Health) <= 2 && MathF.Abs(one.Progress - other.Progress) < 0.01f
                && Vector2.Distance(new(one.X, one.Y), new(other.X, other.Y)) < 0.1f,
                $"{one} is shown as {other}");
        }

        SetTimeScale(1);
    }

    private void SetTimeScale(float scale)
    {
        Host.Do(_ => TimeIW.Instance.TimeScale = scale);
        Guest.Do(_ => TimeIW.Instance.TimeScale = scale);
    }
}
