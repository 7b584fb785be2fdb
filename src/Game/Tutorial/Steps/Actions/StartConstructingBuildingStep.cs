using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Tutorial.Providers;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Begins a building for the enemy, and provides it to later steps.</summary>
public sealed class StartConstructingBuildingStep(TutorialStepArgs args, IPrefabKey buildingToConstruct, ICruiserController parentCruiser)
    : ActionStep(args), IItemProvider<IBuildable>
{
    private IBuilding? _building;

    public IBuildable? FindItem() => _building;

    protected override void Act()
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(buildingToConstruct);
        _building = parentCruiser.ConstructBuilding(template, parentCruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification));
    }
}
