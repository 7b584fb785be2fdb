using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Tutorial.Providers;
using Ironwake.Tutorial.Steps.Actions;

namespace Ironwake.Tutorial.Script;

/// <summary>One attack of the tutorial's enemy, and the player's answer to it.</summary>
/// <param name="UnitCameraFocusTarget">From where the unit is seen while it is built.</param>
/// <param name="DefenceFunction">What the defence's slot is kept for.</param>
public sealed record EnemyUnitArgs(
    BuildingKey FactoryKey,
    UnitKey UnitToBuild,
    IItemProvider<IBuildable> UnitBuiltProvider,
    CameraFocuserTarget UnitCameraFocusTarget,
    BuildingKey DefenceToBuild,
    BuildingFunction DefenceFunction);
