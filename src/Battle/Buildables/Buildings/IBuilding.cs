using System.Numerics;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers.Slots;
using Ironwake.Utils.BattleScene.Pools;

namespace Ironwake.Buildables.Buildings;

/// <summary>Something that stands on a cruiser's slot.</summary>
public interface IBuilding : IBuildable, IPoolable<BuildingActivationArgs>
{
    BuildingCategory Category { get; }

    ISlotSpecification SlotSpecification { get; }

    /// <summary>The point of the building that comes to lie on the slot's placement point.</summary>
    Vector2 PuzzleRootPoint { get; }

    bool IsBoostable { get; }

    /// <summary>The variant by its place in the catalogue, or -1.</summary>
    int VariantIndex { get; set; }

    void OverwriteComparableItem(string name, string description);

    void ApplyVariantStats(StatVariant statVariant);
}
