using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Effects;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>The game's first scene, from its beginning to its end.</summary>
public sealed class BattleTests : BattleFixture
{
    [Fact]
    public void APlayerWhoDoesNothingIsSunkByShipsAndGuns()
    {
        Start();
        Assert.Equal(("Trident", "Raptor"), (Player.Name, Enemy.Name));
        HashSet<TargetType> attackers = [];
        Player.Damaged += (_, e) => attackers.Add(e.DamageSource!.TargetType);

        RunUntil(() => God.CompletionHandler.IsCompleted, seconds: 900);

        Assert.True(Player.IsDestroyed);
        Assert.Empty(Warnings);
        Assert.Superset(new HashSet<TargetType> { TargetType.Ships, TargetType.Buildings }, attackers);
        Assert.Equal(new BattleResult(1, WasVictory: false), DataProvider.GameModel.LastBattleResult);
    }

    [Fact]
    public void AVictoryStopsTheBattleAndIsScoredAsItStoodThen()
    {
        DataProvider.SettingsManager.AIDifficulty = Difficulty.Harder;
        Start();
        RunUntil(() => Enemy.UnitMonitor.AliveUnits.Count > 1, seconds: 120);
        ITarget[] belongings = [.. Enemy.BuildingMonitor.AliveBuildings, .. Enemy.UnitMonitor.AliveUnits];
        float healthBefore = Player.Health;

        Enemy.Destroy();
        Player.TakeDamage(Player.MaxHealth, null);
        Run(GameEndHandler.POST_GAME_WAIT_TIME_IN_S - 1);

        Assert.Equal(healthBefore, Player.Health);
        Assert.All(belongings, target => Assert.True(target.IsDestroyed));
        Assert.Equal(35, God.CameraComponents.MainCamera.Position.X, 0.1f);
        Assert.False(God.CompletionHandler.IsCompleted);

        Run(20);
        Assert.Equal(2 * (long)Enemy.MaxHealth, DataProvider.GameModel.LifetimeDestructionScore);
    }

    [Fact]
    public void ABattleThatIsPausedAtItsEndCompletesAllTheSameAndAnotherCanFollow()
    {
        Start();
        Run(60);
        Enemy.Destroy();
        TimeIW.Instance.TimeScale = 0;
        RunUntil(() => God.CompletionHandler.IsCompleted, seconds: 16);

        Run(2);
        Start();

        Assert.Equal(0, GameEndMonitor.GetTotalDestructionScore());
        RunUntil(() => Player.Health < Player.MaxHealth, seconds: 180);
    }

    [Fact]
    public void WhatMissesFallsIntoTheSeaAndLeavesTheBattle()
    {
        Start();
        ProjectileControllerBase shell = FireShell();

        shell.GetComponent<Body>()!.Velocity = new Vector2(15, 2);

        RunUntil(() => Host.Scenes.Active.Find<SeaSurface>()!.Spray.ParticleCount > 0, seconds: 5);
        RunUntil(() => !shell.IsActiveAndAlive, seconds: 3);
    }

    [Fact]
    public void WhatMissesAnAircraftLeavesTheBattleToo()
    {
        StartWithoutOpponent();
        ProjectileControllerBase shell = FireShell();

        Body body = shell.GetComponent<Body>()!;
        (body.Velocity, body.GravityScale) = (new Vector2(0, 50), 0);

        RunUntil(() => !shell.IsActiveAndAlive, seconds: 4);
    }

    private ProjectileControllerBase FireShell()
    {
        Build(Player, Keys.Buildings.Artillery);
        RunUntil(() => Host.Scenes.Active.Find<ProjectileControllerBase>() is not null, seconds: 30);
        return Host.Scenes.Active.Find<ProjectileControllerBase>()!;
    }
}
