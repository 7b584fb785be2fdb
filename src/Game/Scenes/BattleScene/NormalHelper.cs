using Ironwake.AI;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Targets.TargetTrackers.UserChosen;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Buttons.Filters;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;
using Ironwake.Utils.Timers;

namespace Ironwake.Scenes.BattleScene;

/// <summary>A battle of the campaign: the selected level against the saved loadout.</summary>
public class NormalHelper : IBattleSceneHelper
{
    private const float IdleDronesPauseInS = 20;

    private readonly IDeferrer _deferrer;
    private readonly BuildProgressCalculatorFactory _calculatorFactory = new(new BuildSpeedCalculator(), DataProvider.SettingsManager);

    /// <param name="deferrer">Waits in game time, for the opponent.</param>
    public NormalHelper(IDeferrer deferrer)
    {
        _deferrer = deferrer;
        BuildingCategoryPermitter.AllowAllCategories();
    }

    public BuildingCategoryFilter BuildingCategoryPermitter { get; } = new();

    public IPrefabKey PlayerCruiser => GetPlayerLoadout().Hull;

    public IPrefabKey GetAiCruiserKey() => GetLevel().Hull;

    public Level GetLevel() => StaticData.Levels[ApplicationModel.SelectedLevel - 1];

    public Loadout GetPlayerLoadout() => DataProvider.GameModel.PlayerLoadout;

    public UIManager CreateUIManager() => new();

    public IBuildProgressCalculator CreatePlayerCruiserBuildProgressCalculator() => _calculatorFactory.CreatePlayerCruiserCalculator();

    public IBuildProgressCalculator CreateAICruiserBuildProgressCalculator() =>
        _calculatorFactory.CreateIncrementalAICruiserCalculator(
            DataProvider.SettingsManager.AIDifficulty, ApplicationModel.SelectedLevel, isSideQuest: false);

    public IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum) =>
        new FixedListOpponent(aiCruiser, _deferrer);

    public IFilter<Slot> CreateHighlightableSlotFilter() => new FreeSlotFilter();

    public IManagedDisposable CreateDroneEventSoundPlayer(ICruiser playerCruiser, IDeferrer deferrer) => new DroneEventSoundPlayer(
        new DroneManagerMonitor(playerCruiser.DroneManager, deferrer),
        FactoryProvider.Sound.PrioritisedSoundPlayer,
        new Debouncer(TimeIW.Instance.RealTimeSinceGameStartProvider, IdleDronesPauseInS));

    public IPrioritisedSoundPlayer GetBuildableButtonSoundPlayer(ICruiser playerCruiser) => FactoryProvider.Sound.PrioritisedSoundPlayer;

    public IUserChosenTargetHelper CreateUserChosenTargetHelper(
        IUserChosenTargetManager targetManager, IPrioritisedSoundPlayer soundPlayer, TargetIndicatorController targetIndicator) =>
        new UserChosenTargetHelper(targetManager, soundPlayer, targetIndicator);
}
