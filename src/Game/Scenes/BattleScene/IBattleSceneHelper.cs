using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Targets.TargetTrackers.UserChosen;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Buttons.Filters;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>What the kind of battle changes in it.</summary>
public interface IBattleSceneHelper
{
    /// <summary>The categories whose build menus may be opened.</summary>
    BuildingCategoryFilter BuildingCategoryPermitter { get; }

    /// <summary>The hull that the player commands.</summary>
    IPrefabKey PlayerCruiser { get; }

    IPrefabKey GetAiCruiserKey();

    /// <summary>Gives the battle its sky, horizon and music.</summary>
    Level GetLevel();

    Loadout GetPlayerLoadout();

    UIManager CreateUIManager();

    IBuildProgressCalculator CreatePlayerCruiserBuildProgressCalculator();

    IBuildProgressCalculator CreateAICruiserBuildProgressCalculator();

    /// <summary>The opponent, who plays until it is disposed of.</summary>
    IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum);

    /// <summary>The slots in which the player may see a building placed.</summary>
    IFilter<Slot> CreateHighlightableSlotFilter();

    /// <summary>Announces new and idle drones.</summary>
    IManagedDisposable CreateDroneEventSoundPlayer(ICruiser playerCruiser, IDeferrer deferrer);

    IPrioritisedSoundPlayer GetBuildableButtonSoundPlayer(ICruiser playerCruiser);

    IUserChosenTargetHelper CreateUserChosenTargetHelper(
        IUserChosenTargetManager targetManager, IPrioritisedSoundPlayer soundPlayer, TargetIndicatorController targetIndicator);
}
