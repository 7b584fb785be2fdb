using System.Numerics;
using Ironwake.Achievements;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;
using static Ironwake.Achievements.AchievementId;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class AchievementTests() : BattleFixture(isDrawn: false)
{
    private static readonly AchievementId[] OfAnIdleVictory = [DoorsOpen, BuildersOnStrike, CantTouchThis, TopGun, Greyhound];

    private static IEnumerable<AchievementId> Unlocked => DataProvider.GameModel.UnlockedAchievements.Cast<AchievementId>().Order();

    public static TheoryData<AchievementId> OfBattles => [.. Enum.GetValues<AchievementId>().Where(id => id >= FThePlanet).Except(OfAnIdleVictory)];

    [Theory]
    [MemberData(nameof(OfBattles))]
    public void ItIsEarnedInTheRealBattleAndSaved(AchievementId id)
    {
        StartWithoutOpponent();
        PlayFor(id);
        Enemy.Destroy();

        DataProvider.Initialise();
        Assert.Contains(id, Unlocked);
    }

    [Theory]
    [InlineData(GameMode.Campaign, 1, true, null)]
    [InlineData(GameMode.Campaign, 15, true, BigFlySwatted)]
    [InlineData(GameMode.SideQuest, 15, true, null)]
    [InlineData(GameMode.Campaign, 1, false, null)]
    public void AnIdleVictoryEarnsOnlyWhatIdlenessDeserves(GameMode mode, int num, bool wins, AchievementId? boss)
    {
        Start(mode, num);
        (wins ? Enemy : Player).Destroy();

        Assert.Equal(wins ? OfAnIdleVictory.Concat(boss is { } id ? [id] : []).Order() : [], Unlocked);
    }

    [Fact]
    public void WhatThePlayerDidCountsAgainstThem()
    {
        StartWithoutOpponent();
        Build(Player, Buildings.ShieldGenerator).Destroy();
        Build(Player, Buildings.DroneStation);
        Build(Player, Buildings.SpySatelliteLauncher);
        Build(Enemy, Buildings.StealthGenerator);
        Launch(Units.AttackBoat, 4);
        Launch(Units.Bomber, 14)[0].Destroy();
        Launch(Units.StratBomber, 1);
        Player.TakeDamage(1, null);
        Enemy.TakeDamage(1, null);
        Enemy.MakeInvincible();
        Run(20.1f);
        Enemy.MakeDamagable();
        Enemy.Destroy();

        Assert.Empty(Unlocked);
    }

    [Theory]
    [InlineData(9_999_999, 14, new AchievementId[0])]
    [InlineData(150_000_000, 15, new[] { Vandal, Saboteur, BigFlySwatted })]
    [InlineData(1_000_000_000_000, 39, new[] { Vandal, Saboteur, Pirate, Terrorist, Lobbyist, Senator, FirstColossus, MailInBallots, BigFlySwatted })]
    public void ASavedGameIsCaughtUpWith(long score, int numOfLevels, AchievementId[] expected)
    {
        DataProvider.ReleaseBootCloudRecoveryDeferral();
        DataProvider.GameModel.LifetimeDestructionScore = score;
        for (int level = 1; level <= numOfLevels; level++)
            DataProvider.GameModel.AddCompletedLevel(new CompletedLevel(level, Difficulty.Normal));

        AchievementService.Instance.Initialise();

        DataProvider.Initialise();
        Assert.Equal(expected, Unlocked);
    }

    private void PlayFor(AchievementId id)
    {
        DataProvider.ReleaseBootCloudRecoveryDeferral();
        Action play = id switch
        {
            FThePlanet => () => SinkWith(Buildings.NukeLauncher),
            Bombardment => () => SinkWith(Buildings.Artillery),
            MeltingSteel => () => SinkWith(Buildings.LasCannon),
            RedGlare => () => SinkWith(Buildings.RocketLauncher),
            AreWeThereYet => () => God.AddPlayedTime(1800),
            CloseButNoCigar => () => Player.TakeDamage(Player.MaxHealth * 0.96f, null),
            RainOfFire => () => BuildInTurn([.. Enumerable.Repeat(Buildings.Broadsides, 3)]),
            Ultramaniac => () => BuildInTurn([.. Enumerable.Repeat(Buildings.UltraCIWS, 8)]),
            Ultraphile => () => BuildInTurn(
                Buildings.Broadsides, Buildings.UltraCIWS, Buildings.GlobeShield, Buildings.Ultralisk, Buildings.NovaArtillery),
            Blitzkrieg => () => Launch(Units.Bomber, 15)[0].Destroy(),
            NavalDominance => () => Launch(Units.AttackBoat, 5),
            Lockdown => () => Array.ForEach(
                [Buildings.ShieldGenerator, Buildings.ShieldGenerator, Buildings.GlobeShield, Buildings.GrapheneBarrier], key => Build(Player, key)),
            FightingInTheDark => () => Build(Enemy, Buildings.StealthGenerator),
            EscalatedQuickly => () => Enemy.TakeDamage(1, null),
            SkinOfTeeth => LaunchEnemyNuke,
            _ => throw new ArgumentOutOfRangeException(nameof(id)),
        };
        play();
    }

    private void SinkWith(BuildingKey weapon)
    {
        Enemy.TakeDamage(Enemy.MaxHealth - 1, null);
        Build(Player, weapon);
        RunUntil(() => Enemy.IsDestroyed, seconds: 120);
    }

    private void LaunchEnemyNuke()
    {
        Build(Enemy, Buildings.NukeLauncher);
        RunUntil(() => Host.Scenes.Active.Find<NukeController>() is { IsActiveAndAlive: true }, seconds: 30);
    }

    private void BuildInTurn(params BuildingKey[] keys)
    {
        foreach (BuildingKey key in keys)
        {
            IBuilding building = Build(Player, key);
            building.Destroy();
            RunUntil(() => Player.SlotAccessor.GetEverySlot().All(slot => slot.IsFree), seconds: 10);
        }
    }

    private Unit[] Launch(UnitKey key, int count) =>
    [
        .. Enumerable.Range(0, count).Select(i => ReadyUnits.Launch(
            PrefabFactory.GetUnitWrapperPrefab(key).Buildable, new Vector2(-20 + i, -1.4f), Player)),
    ];
}
