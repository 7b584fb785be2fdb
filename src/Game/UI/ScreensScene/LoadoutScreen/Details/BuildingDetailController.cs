using Ironwake.Buildables.Buildings;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>The variants of the building on display.</summary>
public sealed class BuildingDetailController : BuildableDetailController<IBuilding>
{
    public void CollectAllBuildingVariants() => CollectAllVariants(nameof(CollectAllBuildingVariants));

    protected override int GetLoadoutSelectedVariantIndex(string? prefabName) => Game.PlayerLoadout.GetSelectedBuildingVariantIndex(prefabName);
}
