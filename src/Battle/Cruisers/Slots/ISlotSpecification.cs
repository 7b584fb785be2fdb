using Ironwake.Buildables.Buildings;

namespace Ironwake.Cruisers.Slots;

/// <summary>What a building needs of a slot.</summary>
public interface ISlotSpecification
{
    BuildingFunction BuildingFunction { get; }

    bool PreferFromFront { get; }

    SlotType SlotType { get; }
}
