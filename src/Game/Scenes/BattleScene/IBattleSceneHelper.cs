using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;

namespace Ironwake.Scenes.BattleScene;

/// <summary>What the kind of battle changes in it.</summary>
public interface IBattleSceneHelper
{
    /// <summary>The hull that the player commands.</summary>
    IPrefabKey PlayerCruiser { get; }

    Loadout GetPlayerLoadout();

    IBuildProgressCalculator CreatePlayerCruiserBuildProgressCalculator();

    IBuildProgressCalculator CreateAICruiserBuildProgressCalculator();

    /// <summary>The slots in which the player may see a building placed.</summary>
    IFilter<Slot> CreateHighlightableSlotFilter();
}
