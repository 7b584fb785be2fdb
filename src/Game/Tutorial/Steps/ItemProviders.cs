using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;

namespace Ironwake.Tutorial.Steps;

/// <summary>Finds a step's thing when the step starts. Most of them don't exist yet when the script is written.</summary>
public interface IItemProvider<out T> where T : class
{
    T? FindItem();
}

/// <summary>For what is there from the beginning.</summary>
public sealed class StaticProvider<T>(T? item) : IItemProvider<T> where T : class
{
    public T? FindItem() => item;
}

/// <summary>The one thing in the battle that has this tag.</summary>
public sealed class SingleBuildableProvider(string targetTag) : IItemProvider<IBuildable>
{
    public IBuildable? FindItem() => GameHost.Current.Scenes.FindWithTag(targetTag)?.GetComponentInChildren<IBuildable>();
}

/// <summary>The newest of a cruiser's buildings that are still under construction.</summary>
public sealed class LastIncompleteBuildingStartedProvider(ICruiserBuildingMonitor buildingMonitor) : IItemProvider<IBuildable>
{
    public IBuildable? FindItem() => buildingMonitor.AliveBuildings.LastOrDefault(building => building.BuildableState != BuildableState.Completed);
}

/// <summary>Another provider's building, if that is a factory.</summary>
public sealed class BuildableToFactoryProvider(IItemProvider<IBuildable> buildableProvider) : IItemProvider<IFactory>
{
    public IFactory? FindItem() => buildableProvider.FindItem() as IFactory;
}

/// <summary>The free slot that suits a building when it is first asked for. It stays that one, also once it is taken.</summary>
public sealed class SlotProvider(SlotAccessor slotAccessor, SlotSpecification slotSpecification) : IItemProvider<Slot>
{
    private Slot? _slot;

    public Slot FindItem() => _slot.Exists() ? _slot : _slot = slotAccessor.GetFreeSlot(slotSpecification);
}
