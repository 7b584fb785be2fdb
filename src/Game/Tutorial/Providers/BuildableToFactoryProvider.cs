using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Tutorial.Providers;

/// <summary>Another provider's building, if that is a factory.</summary>
public sealed class BuildableToFactoryProvider(IItemProvider<IBuildable> buildableProvider) : IItemProvider<IFactory>
{
    public IFactory? FindItem() => buildableProvider.FindItem() as IFactory;
}
