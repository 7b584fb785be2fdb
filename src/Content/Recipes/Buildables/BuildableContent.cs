using Ironwake.Content.Recipes.Aircraft;
using Ironwake.Content.Recipes.Ships;
using Ironwake.Content.Recipes.Turrets;
using Ironwake.Content.Recipes.Works;
using Ironwake.Data.Static;
using Ironwake.Engine.Assets;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>Makes every building and unit known that has a row. A new family takes one line here.</summary>
public static class BuildableContent
{
    public static RowFamilies<BuildingRow> Buildings { get; } = FindBuildingFamilies();
    public static RowFamilies<UnitRow> Units { get; } = FindUnitFamilies();

    public static void Register(AssetCatalogue assets)
    {
        Buildings.Register(assets, StaticPrefabKeys.Buildings.AllKeys);
        Units.Register(assets, StaticPrefabKeys.Units.AllKeys);
    }

    private static RowFamilies<BuildingRow> FindBuildingFamilies()
    {
        RowFamilies<BuildingRow> families = new("Buildings");

        // With weapons
        families.Add<TurretRow>("turret", TurretRecipe.Build);
        families.Add<TurretRow>("rocketLauncher", TurretRecipe.BuildRocketLauncher);

        // Without weapons
        WorksRecipe.AddFamilies(families);

        return families;
    }

    private static RowFamilies<UnitRow> FindUnitFamilies()
    {
        RowFamilies<UnitRow> families = new("Units");

        // At sea
        families.Add<ShipRow>("ship", ShipRecipe.Build);
        families.Add<ShipRow>("attackBoat", ShipRecipe.BuildAttackBoat);
        families.Add<ShipRow>("treasureShip", ShipRecipe.BuildTreasureShip);
        families.Add<TurtleRow>("turtle", ShipRecipe.BuildTurtle);
        families.Add<UnfoldingShipRow>("archon", UnfoldingShipRecipe.BuildArchon);
        families.Add<UnfoldingShipRow>("manOfWar", UnfoldingShipRecipe.BuildManOfWar);
        families.Add<UnfoldingShipRow>("derivoza", UnfoldingShipRecipe.BuildDerivoza);

        // In the air
        families.AddAircraft();

        return families;
    }
}
