using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Tutorial.Providers;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Sets the enemy's factory to work.</summary>
public sealed class StartConstructingUnitStep(TutorialStepArgs args, IPrefabKey unitToConstruct, IItemProvider<IFactory> factoryProvider)
    : ActionStep(args)
{
    protected override void Act() => factoryProvider.FindItem()?.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(unitToConstruct));
}
