using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Data;

namespace Ironwake.Cruisers;

/// <summary>What follows from a cruiser's place and its commander.</summary>
public static class CruiserExtensions
{
    public static bool IsOnTheLeft(this ICruiser cruiser) => cruiser.Position.X < 0;

    /// <summary>The factory of its cruiser in which a unit is being built.</summary>
    public static IFactory? FindFactory(this IBuildable unit) =>
        unit.ParentCruiser?.BuildingMonitor.AliveBuildings.OfType<IFactory>().FirstOrDefault(factory => factory.UnitUnderConstruction == unit);

    /// <summary>The drones that a template needs as the commander's variant. The computer's are left to chance, and don't count.</summary>
    public static int FindDronesRequired(this ICruiser cruiser, IBuildable template)
    {
        if (cruiser.Commander == Commander.Computer)
            return template.NumOfDronesRequired;

        IVariantChooser variants = cruiser.CruiserSpecificFactories.VariantChooser;
        int variantIndex = template is IUnit
            ? variants.ChooseUnitVariant(template.PrefabName, factoryVariantType: null)
            : variants.ChooseBuildingVariant(template.PrefabName);
        return VariantCatalog.TryGetStats(variantIndex, out StatVariant? variant)
            ? Math.Max(1, template.NumOfDronesRequired + variant.DroneNum)
            : template.NumOfDronesRequired;
    }
}
