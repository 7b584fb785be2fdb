using Ironwake.Buildables.Units;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>The variants of the unit on display.</summary>
public sealed class UnitDetailController : BuildableDetailController<IUnit>
{
    public void CollectAllUnitVariants() => CollectAllVariants(nameof(CollectAllUnitVariants));

    protected override int GetLoadoutSelectedVariantIndex(string? prefabName) => Game.PlayerLoadout.GetSelectedUnitVariantIndex(prefabName);
}
