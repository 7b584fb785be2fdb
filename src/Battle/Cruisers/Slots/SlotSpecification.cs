using Ironwake.Buildables.Buildings;

namespace Ironwake.Cruisers.Slots;

/// <inheritdoc cref="ISlotSpecification"/>
public sealed record SlotSpecification(SlotType SlotType, BuildingFunction BuildingFunction, bool PreferFromFront)
    : ISlotSpecification;
