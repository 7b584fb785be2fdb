namespace Ironwake.Buildables.Variants;

/// <summary>Says which variants a cruiser builds, by their place in the catalogue, or -1.</summary>
public interface IVariantChooser
{
    int ChooseBuildingVariant(string prefabName);

    /// <param name="factoryVariantType">The kind of variant that the unit's factory is, if it is one.</param>
    int ChooseUnitVariant(string prefabName, string? factoryVariantType);
}
