using Ironwake.Content.Recipes.Aircraft;
using Ironwake.Content.Recipes.Buildings;
using Ironwake.Content.Recipes.Ships;
using Ironwake.Data.Static;
using Ironwake.Engine.Assets;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>Makes every building and unit known that has a row. Each recipe names the kinds that it builds.</summary>
public static class BuildableContent
{
    public static RowFamilies<BuildingRow> Buildings { get; } =
        new RowFamilies<BuildingRow>("Buildings").AddTurrets().AddFactories().AddShieldBuildings().AddTacticals().AddLaunchers();
    public static RowFamilies<UnitRow> Units { get; } = new RowFamilies<UnitRow>("Units").AddShips().AddUnfoldingShips().AddAircraft();

    public static void Register(AssetCatalogue assets)
    {
        Buildings.Register(assets, StaticPrefabKeys.Buildings.AllKeys);
        Units.Register(assets, StaticPrefabKeys.Units.AllKeys);
    }
}
