using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Targets.TargetTrackers.UserChosen;
using Ironwake.UI.BattleScene.Buttons.Filters;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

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
