/*
 * Starts a real gauntlet battle, or fills in the results of an imaginary battle and opens the
 * screen that shows them. The simulations write to the static state that a battle would leave
 * behind: the mode, the dead buildables and the reckoning, or the PvP tunnel and its recap. The
 * change of scene comes last, when all of that is in place. The two Create methods build the
 * counters, and their calls have the form that the battle log suggests.
 */
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Gauntlet;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Ending;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Utils.Debugging;

// The commands that start a battle, or pretend that one was fought.
public sealed partial class AdminPanel
{
    private const int SimulatedLevel = 31;

    public int GauntletTestRound { get; init; } = 1;

    public bool GauntletSpawnTreasureCarriers { get; init; }

    /// <summary>
    /// Spreads the damage evenly, in whole numbers: 4500 over 10 gives ten entries of 450, while
    /// 100 over 3 gives three of 33 and drops the remainder. An entry is at least 1, so 3 over 10
    /// adds up to 10. With no damage or a count of 0 the counter stays empty, and the division is
    /// not reached.
    /// </summary>
    public static DeadBuildableCounter CreateDamageCounter(long totalDamage, int destroyedCount)
    {
        DeadBuildableCounter counter = new();
        for (int i = 0; i < destroyedCount && totalDamage != 0; i++)
            counter.AddDeadBuildable((int)Math.Max(1, totalDamage / destroyedCount));
        return counter;
    }

    public static DeadBuildableCounter CreateTimeCounter(float seconds)
    {
        DeadBuildableCounter counter = new();
        counter.AddPlayedTime(seconds);
        return counter;
    }

    public void StartGauntletBattle()
    {
        // The |= keeps a flag that StartGauntletTreasureCarrierTest has set, even when the panel's
        // own setting is false.
        GauntletTreasureTestMode.SpawnCarriersAtRoundStart |= GauntletSpawnTreasureCarriers;
        // With the menus present, they start the battle. Otherwise the run and the mode are set
        // here before the scene is opened.
        if (ScreensSceneGod.Instance is { } menus)
        {
            menus.LoadGauntletBattleScene(exoIndex: 0, GauntletTestRound);
            return;
        }

        Game.GauntletRun = GauntletRunService.StartRunAtRound(0, GauntletTestRound);
        ApplicationModel.Mode = GameMode.Gauntlet;
        SceneNavigator.GoToScene(SceneNames.BATTLE_SCENE, stopMusic: true);
    }

    public void StartGauntletTreasureCarrierTest()
    {
        GauntletTreasureTestMode.SpawnCarriersAtRoundStart = true;
        StartGauntletBattle();
    }

    public void SimulatePvEWin()
    {
        ApplicationModel.Mode = GameMode.Campaign;
        // Completes the first 30 levels and leaves level 31 as the one being played.
        CompleteLevelsUpTo(SimulatedLevel - 1);
        Game.SelectedLevel = SimulatedLevel;
        BattleSceneGod.DeadBuildables = new Dictionary<TargetType, DeadBuildableCounter>
        {
            [TargetType.Aircraft] = CreateDamageCounter(0, 0),
            [TargetType.Ships] = CreateDamageCounter(0, 0),
            [TargetType.Cruiser] = CreateDamageCounter(6300, 1),
            [TargetType.Buildings] = CreateDamageCounter(4500, 10),
            [TargetType.PlayedTime] = CreateTimeCounter(115),
        };
        // Tallies DeadBuildables, so it must come after the dictionary is set.
        BattleReckoning.Last = new BattleReckoning(DestructionTally.Of(BattleSceneGod.DeadBuildables), Game.LifetimeDestructionScore)
        {
            WasVictory = true,
        };
        SceneNavigator.GoToScene(SceneNames.DESTRUCTION_SCENE, stopMusic: true);
    }

    public void SimulatePvPWin() => SimulatePvP(new DestructionTally([(15, 8500), (8, 12000), (1, 7500), (12, 9200)], TimeInS: 180));

    public void SimulatePvPLoss() => SimulatePvP(new DestructionTally([(8, 3200), (4, 5500), (0, 0), (7, 4100)], TimeInS: 150));

    private static void SimulatePvP(DestructionTally figures)
    {
        ApplicationModel.Mode = GameMode.PvP_1VS1;
        // Comes first, so that the reset cannot undo the values set below.
        PvPBattleSceneGodTunnel.ResetMatchState();
        PvPBattleSceneGodTunnel.Figures = figures;
        PvPBattleSceneGodTunnel.PlayerACruiserType = HullType.Dozizired;
        PvPBattleSceneGodTunnel.PlayerBCruiserType = PvPBattleSceneGodTunnel.EnemyCruiserType = HullType.Eagle;
        // Copies from the tunnel, so the tunnel must be filled by now. Victory follows from the
        // cruiser count, which is 1 in the winning figures and 0 in the losing ones.
        PvPDestructionRecap.CaptureFromTunnel(wasVictory: figures.Cruiser.Count > 0);
        SceneNavigator.GoToScene(SceneNames.PvP_DESTRUCTION_SCENE, stopMusic: true);
    }
}
