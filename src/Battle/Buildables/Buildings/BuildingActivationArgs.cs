using Ironwake.Cruisers.Slots;
using Ironwake.Cruisers;
using Ironwake.UI.Common.Click;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings;

/// <summary>What a building is told when it is placed.</summary>
public sealed class BuildingActivationArgs(
    ICruiser parentCruiser,
    ICruiser enemyCruiser,
    CruiserSpecificFactories cruiserSpecificFactories,
    Slot parentSlot,
    IDoubleClickHandler<IBuilding> doubleClickHandler)
    : BuildableActivationArgs(parentCruiser, enemyCruiser, cruiserSpecificFactories)
{
    public Slot ParentSlot { get; } = parentSlot;

    public IDoubleClickHandler<IBuilding> DoubleClickHandler { get; } = doubleClickHandler;
}
