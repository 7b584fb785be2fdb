using Ironwake.Data.Settings;
using Ironwake.Data;
using Ironwake.Engine.Drawing;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>One captain's try at a mission, in the game's own battle scene. It goes the same way every time.</summary>
internal sealed record Engagement(Mission Mission, Difficulty Difficulty, Plan Plan)
{
    public const int LimitInS = 20 * 60;

    private const int StartUpLimitInS = 20;
    private const int Seed = 1;

    public string Name => $"{Mission.Name}/{Difficulty}/{Plan.Name}";

    public Outcome Fight()
    {
        using WindowlessRun run = new(Open);
        if (!run.Run(StartUpLimitInS, until: () => GameHost.Current.Scenes.Active.Find<BattleSceneGod>() is { IsReady: true }))
            return new Outcome(Ending.Undecided, 0, HasEnemyActed: false, run.Error ?? "The battle never began.");

        BattleSceneGod god = BattleSceneGod.Instance!;
        (Cruiser player, Cruiser enemy) = (god.PlayerCruiser, god.AICruiser);
        Captain? captain = Plan == Plans.Idler ? null : new Captain(Plan, player, enemy);
        IdleWeaponFinder idleWeapons = new(player, enemy);
        bool hasEnemyActed = !enemy.IsCruiser;
        for (float time = 0; time < LimitInS; time += Plan.ThinkingTimeInS)
        {
            if (run.Run(Plan.ThinkingTimeInS, until: () => !player.IsAlive || !enemy.IsAlive) || run.Error is not null)
                break;

            hasEnemyActed |= enemy.BuildingMonitor.AliveBuildings.Count > 0 || god.BattleSequencer is { NumOfPointsProcessed: > 0 };
            idleWeapons.Look();
            captain?.Think();
        }

        Ending ending = run.Error is not null || player.IsAlive == enemy.IsAlive ? Ending.Undecided : player.IsAlive ? Ending.Won : Ending.Lost;
        return new Outcome(ending, (int)run.Time, hasEnemyActed, run.Error, idleWeapons.Found);
    }

    private void Open()
    {
        RandomGenerator.Seed(Seed + Mission.Number);
        LookRandom.Seed(Seed);
        Mission.Reach(DataProvider.GameModel);
        Plan.Equip(DataProvider.GameModel, Captain.Defences);
        DataProvider.SettingsManager.AIDifficulty = Difficulty;
        GameHost.Current.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The battle");
    }
}
