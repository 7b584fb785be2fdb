using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Tutorial.Providers;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Keeps the enemy's factory from making a second unit.</summary>
public sealed class StopUnitConstructionStep(TutorialStepArgs args, IItemProvider<IFactory> factoryProvider) : ActionStep(args)
{
    protected override void Act() => factoryProvider.FindItem()?.StopBuildingUnit();
}
