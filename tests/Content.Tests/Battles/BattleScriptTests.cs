using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.BattleScene.Scripts;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Content.Tests.Battles;

public sealed class BattleScriptTests() : BattleFixture(isDrawn: false)
{
    private static readonly SequencePoint TwoBoats = new()
    {
        UnitActions =
        [
            new() { PrefabKeyName = PrefabKeyName.Unit_GunBoat, PositionX = 5, PositionYIsRelativeToWaterLine = true, Amount = 2, SpawnArea = new(10, 0) },
        ],
    };

    public static TheoryData<GameMode, int> ScriptedBattles()
    {
        StaticData.Initialise();
        TheoryData<GameMode, int> battles = [];
        foreach (Level level in StaticData.Levels.Where(level => level.HasSequencer))
            battles.Add(GameMode.Campaign, level.Num);
        foreach (SideQuestData quest in StaticData.SideQuests.Where(quest => quest.HasSequencer))
            battles.Add(GameMode.SideQuest, quest.SideLevelNum);
        return battles;
    }

    [Theory]
    [MemberData(nameof(ScriptedBattles))]
    public void EveryScriptFitsItsHullAndLeavesTheEnemyMortal(GameMode mode, int num)
    {
        DataProvider.SettingsManager.AIDifficulty = Difficulty.Harder;
        Start(mode, num);
        RunUntil(() => God.BattleSequencer is not null, seconds: 1);
        God.BattleSequencer!.IsEnabled = false;
        string name = mode == GameMode.Campaign ? $"SequencerLV{num:000}" : $"SequencerSQ{num:000}";
        IReadOnlyList<SequencePoint> points = Host.Assets.Load<BattleScript>(BattleScript.GetAddress(name)).SequencePoints;

        Assert.All(points.SelectMany(point => point.BuildingActions), action => Assert.Contains(
            Enemy.SlotAccessor.GetEverySlot(), slot => slot.Index == action.SlotID && Fits(action, slot)));

        // The first point has acted already, and the others needn't wait.
        Play([.. points.Skip(points[0].DelayMS == 0 ? God.BattleSequencer.NumOfPointsProcessed : 0)
            .Select(point => point with { DelayMS = Math.Min(point.DelayMS, 100) })]);
        Run(5);

        Assert.Empty(Warnings);
        Enemy.TakeDamage(Enemy.MaxHealth, Player);
        Assert.True(Enemy.IsDestroyed);

        static bool Fits(BuildingAction action, Slot slot) => action.Operation == BuildingOp.Destroy || slot.Type == PrefabFactory
            .GetBuildingWrapperPrefab(StaticPrefabKeyHelper.GetPrefabKey<BuildingKey>(action.PrefabKeyName)).Buildable.SlotSpecification.SlotType;
    }

    [Fact]
    public void ACoinBattleOnAScriptedLevelHasNoScript()
    {
        Start(GameMode.CoinBattle, 32);
        Run(1);
        Assert.Null(God.BattleSequencer);
    }

    [Theory]
    [InlineData(Difficulty.Normal, 1, 0.5f)]
    [InlineData(Difficulty.Hard, 2, 1.5f)]
    [InlineData(Difficulty.Harder, 3, 3.5f)]
    public void PointsWaitInTurnButNotThroughAPauseAndOnlyAtTheirDifficulties(Difficulty difficulty, int numOfPoints, float lastAtS)
    {
        DataProvider.SettingsManager.AIDifficulty = difficulty;
        StartWithoutOpponent();
        BattleSequencer sequencer = Play(
            new() { AppliesFrom = SequenceDifficultyBand.Hard, DelayMS = 2000 },
            new() { AppliesFrom = SequenceDifficultyBand.RegularUp, DelayMS = 1000 },
            new() { DelayMS = 500 });

        TimeIW.Instance.TimeScale = 0;
        Run(10);
        Assert.Equal(0, sequencer.NumOfPointsProcessed);

        TimeIW.Instance.TimeScale = 1;
        Run(lastAtS - 0.1f);
        Assert.Equal(numOfPoints - 1, sequencer.NumOfPointsProcessed);
        Run(0.2f);
        Assert.Equal(numOfPoints, sequencer.NumOfPointsProcessed);
    }

    [Fact]
    public void ReinforcementsFightAndGoDownWithTheirCruiser()
    {
        StartWithoutOpponent();
        Play(TwoBoats);
        RunUntil(() => Player.Health < Player.MaxHealth, seconds: 30);
        IUnit[] boats = [.. Enemy.UnitMonitor.AliveUnits];
        Assert.Equal(2, boats.Length);
        Assert.All(boats, boat => Assert.Equal((4, 60), (boat.NumOfDronesRequired, boat.BuildTimeInS)));

        Enemy.Destroy();
        Assert.All(boats, boat => Assert.True(boat.IsDestroyed));
    }

    [Fact]
    public void AScriptEndsWithTheBattle()
    {
        StartWithoutOpponent();
        Play(TwoBoats with { DelayMS = 1000, ScriptCallActions = [new(ScriptCommand.MakeAICruiserDamagable)] });

        Player.Destroy();
        Run(2);
        Enemy.TakeDamage(Enemy.MaxHealth, null);

        Assert.Empty(Enemy.UnitMonitor.AliveUnits);
        Assert.False(Enemy.IsDestroyed);
    }

    [Fact]
    public void ADemonstrationHasTheSameHooks()
    {
        StartWithoutOpponent();
        God.SceneObject.AddChild("Demonstration").AddComponent(new DemoScript());

        ChainBattleController.MakeAICruiserInvincible();
        ChainBattleController.ApplyDamageToEnemy(100);
        Assert.True(Enemy.IsFullHealth);
        ChainBattleController.MakeAICruiserDamagable();
        ChainBattleController.ApplyDamageToEnemy(100);

        Assert.Equal((100, Player), (Enemy.MaxHealth - Enemy.Health, Enemy.LastDamagedSource));
    }

    [Fact]
    public void AnOccupiedSlotStopsItsPointUnlessThatDestroysTheBuildingFirst()
    {
        StartWithoutOpponent();
        Slot deck = Enemy.SlotAccessor.GetAllSlots(SlotType.Deck)[0];
        BuildingAction mortar = new() { PrefabKeyName = PrefabKeyName.Building_Mortar, SlotID = (byte)deck.Index, IgnoreBuildTime = true };
        SequencePoint replacement = new() { BuildingActions = [mortar with { Operation = BuildingOp.Destroy }, mortar] };
        Play(replacement);
        IBuilding first = deck.Building.Value!;

        Play(TwoBoats with { BuildingActions = [mortar] });
        Assert.Contains("that slot is occupied", Assert.Single(TakeErrors()));
        Assert.Empty(Enemy.UnitMonitor.AliveUnits);

        Play(replacement);
        Run(2);
        Assert.True(first.IsDestroyed);
        Assert.Equal(BuildableState.Completed, Assert.Single(Enemy.BuildingMonitor.AliveBuildings).BuildableState);
        Assert.False(deck.IsFree);
    }

    [Fact]
    public void ASlotThatDoesNotExistIsCountedAmongTheFreeOnesAndBoostsAreReplaced()
    {
        StartWithoutOpponent();
        Play(new SequencePoint
        {
            Faction = Faction.Blues,
            BuildingActions = [new() { PrefabKeyName = PrefabKeyName.Building_Artillery, SlotID = 99 }],
            BoostActions = [new(BoostOp.Add, BoostType.FireRateOffense, 2), new(BoostOp.Replace, BoostType.FireRateOffense, 3)],
        });

        IBuilding? artillery = Player.SlotAccessor.GetAllSlots(SlotType.Platform)[^1].Building.Value;
        Assert.Equal(BuildableState.InProgress, artillery?.BuildableState);
        Assert.Equal([new BoostStats(BoostType.FireRateOffense, 3)], Player.Boosts);
    }

    private BattleSequencer Play(params SequencePoint[] points)
    {
        God.PlayScript(new BattleScript { SequencePoints = points });
        return God.BattleSequencer!;
    }
}
