using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>Unless a kind of battle says otherwise, the saved loadout's hull meets the enemy of the selected level.</summary>
public abstract class BattleSceneHelper : IBattleSceneHelper
{
    public abstract bool ShowInGameHints { get; }

    /// <summary>Allows no category until a helper says so.</summary>
    public BuildingCategoryFilter BuildingCategoryPermitter { get; } = new();

    public virtual IPrefabKey PlayerCruiser => DataProvider.GameModel.PlayerLoadout.Hull;

    protected BuildProgressCalculatorFactory CalculatorFactory { get; } = new(new BuildSpeedCalculator(), DataProvider.SettingsManager);

    public virtual IPrefabKey GetAiCruiserKey()
    {
        int index = ApplicationModel.SelectedLevel - 1;
        HullKey hull = StaticData.Levels[index].Hull;
        Log.Information($"[DEBUG] Level {ApplicationModel.SelectedLevel} (index {index}): Using hull {hull}");
        return hull;
    }

    public virtual Level GetLevel() => StaticData.Levels[ApplicationModel.SelectedLevel - 1];

    public SideQuestData GetSideQuest() => StaticData.SideQuests[ApplicationModel.SelectedSideQuestID];

    public virtual Task<string> GetEnemyNameAsync(int levelNum) =>
        Task.FromResult(LocTableCache.StoryTable.GetString(StaticData.LevelTrashTalk[levelNum].EnemyNameKey));

    public abstract Loadout GetPlayerLoadout();

    public abstract UIManager CreateUIManager();

    public virtual ButtonVisibilityFilters CreateButtonVisibilityFilters(ICruiser playerCruiser) =>
        ButtonVisibilityFilters.CreateStandard(playerCruiser, BuildingCategoryPermitter);

    public abstract IBuildProgressCalculator CreatePlayerCruiserBuildProgressCalculator();

    public abstract IBuildProgressCalculator CreateAICruiserBuildProgressCalculator();

    public abstract IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum);

    public abstract IFilter<Slot> CreateHighlightableSlotFilter();

    public abstract IManagedDisposable CreateDroneEventSoundPlayer(ICruiser playerCruiser, IDeferrer deferrer);

    public abstract IPrioritisedSoundPlayer GetBuildableButtonSoundPlayer(ICruiser playerCruiser);

    public abstract IUserChosenTargetHelper CreateUserChosenTargetHelper(
        IUserChosenTargetManager targetManager, IPrioritisedSoundPlayer soundPlayer, TargetIndicatorController targetIndicator);
}

/// <summary>What the kind of battle changes in it.</summary>
public interface IBattleSceneHelper
{
    bool ShowInGameHints { get; }

    /// <summary>The categories whose build menus may be opened.</summary>
    BuildingCategoryFilter BuildingCategoryPermitter { get; }

    /// <summary>The hull that the player commands.</summary>
    IPrefabKey PlayerCruiser { get; }

    IPrefabKey GetAiCruiserKey();

    /// <summary>Gives every battle but a side quest its sky, horizon, music and enemy captain.</summary>
    Level GetLevel();

    SideQuestData GetSideQuest();

    /// <param name="levelNum">In a side quest, the quest's number.</param>
    Task<string> GetEnemyNameAsync(int levelNum);

    Loadout GetPlayerLoadout();

    UIManager CreateUIManager();

    ButtonVisibilityFilters CreateButtonVisibilityFilters(ICruiser playerCruiser);

    IBuildProgressCalculator CreatePlayerCruiserBuildProgressCalculator();

    IBuildProgressCalculator CreateAICruiserBuildProgressCalculator();

    /// <summary>The opponent, who plays until it is disposed of.</summary>
    /// <param name="levelNum">In a side quest, the quest's number.</param>
    IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum);

    /// <summary>The slots in which the player may see a building placed.</summary>
    IFilter<Slot> CreateHighlightableSlotFilter();

    /// <summary>Announces new and idle drones.</summary>
    IManagedDisposable CreateDroneEventSoundPlayer(ICruiser playerCruiser, IDeferrer deferrer);

    IPrioritisedSoundPlayer GetBuildableButtonSoundPlayer(ICruiser playerCruiser);

    IUserChosenTargetHelper CreateUserChosenTargetHelper(
        IUserChosenTargetManager targetManager, IPrioritisedSoundPlayer soundPlayer, TargetIndicatorController targetIndicator);
}
