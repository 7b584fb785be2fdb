using Ironwake.AI;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>A battle of the campaign: the selected level against the saved loadout.</summary>
public class NormalHelper : BattleSceneHelper
{
    /// <summary>Hints are shown until more levels than this are won.</summary>
    private const int IN_GAME_HINTS_CUTOFF = 4;

    private const float IdleDronesPauseInS = 20;

    private readonly IDeferrer _deferrer;

    /// <param name="deferrer">Waits in game time, for the opponent.</param>
    public NormalHelper(IDeferrer deferrer)
    {
        _deferrer = deferrer;
        BuildingCategoryPermitter.AllowAllCategories();
    }

    public override bool ShowInGameHints =>
        DataProvider.SettingsManager.ShowInGameHints && DataProvider.GameModel.NumOfLevelsCompleted <= IN_GAME_HINTS_CUTOFF;

    public override Loadout GetPlayerLoadout() => DataProvider.GameModel.PlayerLoadout;

    public override UIManager CreateUIManager() => new();

    public override IBuildProgressCalculator CreatePlayerCruiserBuildProgressCalculator() =>
        CalculatorFactory.CreatePlayerCruiserCalculator();

    public override IBuildProgressCalculator CreateAICruiserBuildProgressCalculator() =>
        CalculatorFactory.CreateIncrementalAICruiserCalculator(FindDifficulty(), ApplicationModel.SelectedLevel, isSideQuest: false);

    public override IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum) =>
        new AIManager(_deferrer, playerCruiser, CreateStrategyFactory(levelNum))
            .CreateAI(DescribeLevel(aiCruiser, playerCruiser, levelNum));

    public override IFilter<Slot> CreateHighlightableSlotFilter() => new FreeSlotFilter();

    public override IManagedDisposable CreateDroneEventSoundPlayer(ICruiser playerCruiser, IDeferrer deferrer) =>
        new DroneEventSoundPlayer(
            playerCruiser.Status,
            FactoryProvider.Sound.PrioritisedSoundPlayer,
            new Debouncer(TimeIW.Instance.RealTimeSinceGameStartProvider, IdleDronesPauseInS));

    public override IPrioritisedSoundPlayer GetBuildableButtonSoundPlayer(ICruiser playerCruiser) =>
        FactoryProvider.Sound.PrioritisedSoundPlayer;

    public override IUserChosenTargetHelper CreateUserChosenTargetHelper(
        IUserChosenTargetManager targetManager, IPrioritisedSoundPlayer soundPlayer, TargetIndicatorController targetIndicator) =>
        new UserChosenTargetHelper(targetManager, soundPlayer, targetIndicator);

    /// <summary>What the opponent is told of the battle.</summary>
    protected virtual LevelInfo DescribeLevel(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum) =>
        new(aiCruiser, playerCruiser, levelNum, IsSequencerBattle(levelNum));

    protected virtual Difficulty FindDifficulty() => DataProvider.SettingsManager.AIDifficulty;

    protected virtual IStrategyFactory CreateStrategyFactory(int levelNum) => new DefaultStrategyFactory(
        StaticData.Strategies, StaticData.SideQuestStrategies, levelNum, isSideQuest: ApplicationModel.Mode == GameMode.SideQuest);

    /// <summary>Whether the opponent plays by the rules of a scripted battle. It does so even where the script isn't run.</summary>
    protected virtual bool IsSequencerBattle(int levelNum) => StaticData.Levels.ElementAtOrDefault(levelNum - 1) is { HasSequencer: true };
}

/// <summary>A coin battle is set up like the campaign's battle on the selected level.</summary>
public sealed class CoinBattleHelper(IDeferrer deferrer) : NormalHelper(deferrer);
