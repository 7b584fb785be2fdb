using Ironwake.Cruisers;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables;

/// <summary>What a buildable is told when a life of it begins.</summary>
public class BuildableActivationArgs(
    ICruiser parentCruiser, ICruiser enemyCruiser, CruiserSpecificFactories cruiserSpecificFactories)
{
    public ICruiser ParentCruiser { get; } = parentCruiser;

    public ICruiser EnemyCruiser { get; } = enemyCruiser;

    public CruiserSpecificFactories CruiserSpecificFactories { get; } = cruiserSpecificFactories;

    /// <summary>The name key of the factory's variant, for a unit that such a factory builds.</summary>
    public string? FactoryVariantType { get; set; }

    /// <summary>The variant of a unit that is not left to its cruiser's choice.</summary>
    public int? VariantIndex { get; init; }
}
