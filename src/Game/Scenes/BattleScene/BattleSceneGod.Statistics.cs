using Ironwake.Buildables;
using Ironwake.Data.Economy;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.PostBattleScreen;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Scenes.BattleScene;

// What the player has destroyed. It outlives the scene, for the reckoning after the battle.
public sealed partial class BattleSceneGod : IBattleStatistics
{
    public static IReadOnlyDictionary<TargetType, DeadBuildableCounter> DeadBuildables { get; internal set; } = DeadBuildableCounter.CreateTable();

    public static Sprite? EnemyCruiserSprite { get; private set; }

    public static string EnemyCruiserName { get; private set; } = "";

    public static float DifficultyDestructionScoreMultiplier { get; private set; } = 1;

    /// <summary>True once the enemy's cruiser has been counted. Nothing counts after it.</summary>
    public static bool GameOver { get; private set; }

    public void AddDeadBuildable(TargetType type, int value)
    {
        if (GameOver || !DeadBuildables.TryGetValue(type, out DeadBuildableCounter? counter))
            return;

        counter.AddDeadBuildable((int)(value * DifficultyDestructionScoreMultiplier));
        PveKillCreditTracker.TryRegisterKill(type);
        GameOver = type == TargetType.Cruiser;
    }

    public void AddPlayedTime(float seconds)
    {
        if (!GameOver)
            DeadBuildables[TargetType.PlayedTime].AddPlayedTime(seconds);
    }

    /// <summary>Writes what has been destroyed so far to the log.</summary>
    public static void ShowDeadBuildableStats()
    {
        foreach ((TargetType type, DeadBuildableCounter counter) in DeadBuildables)
        {
            Log.Information($"{type}");
            Log.Information($"Destroyed: {counter.GetTotalDestroyed()}");
            Log.Information($"Damage in credits: {counter.GetTotalDamageInCredits()}");
        }
    }

    private static void ResetStatistics()
    {
        DeadBuildables = DeadBuildableCounter.CreateTable();
        PveKillCreditTracker.Reset();
        BattleReckoning.Last = null;
        DifficultyDestructionScoreMultiplier = Settings.AIDifficulty switch
        {
            Difficulty.Normal => 1,
            Difficulty.Hard => 1.5f,
            Difficulty.Harder => 2,
            _ => throw new InvalidOperationException($"Nothing is scored at the difficulty {Settings.AIDifficulty}."),
        };
    }
}
