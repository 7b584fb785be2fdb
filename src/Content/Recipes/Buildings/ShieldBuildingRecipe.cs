/*
 * Registers the buildings that carry a shield. They share one row type and one way of building,
 * and differ only in the class created and in the function that adds the shield.
 */
using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Shields;
using Ironwake.Engine;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>Builds the buildings that hold up a shield.</summary>
internal static class ShieldBuildingRecipe
{
    public static RowFamilies<BuildingRow> AddShieldBuildings(this RowFamilies<BuildingRow> families) => families
        .AddShielded("shieldGenerator", settings => new ShieldGenerator(settings), ShieldRecipe.AddRoundShield)
        .AddShielded("ultraShieldGenerator", settings => new UltraShieldGenerator(settings), ShieldRecipe.AddRoundShield)
        .AddShielded("sectorShieldGenerator", settings => new SectorShieldGenerator(settings), ShieldRecipe.AddSectorShield)
        .AddShielded("grapheneBarrier", settings => new GrapheneBarrier(settings), ShieldRecipe.AddGrapheneShield);

    /// <summary>
    /// The lambda runs for each template built, so create gives each its own building.
    /// </summary>
    private static RowFamilies<BuildingRow> AddShielded(
        this RowFamilies<BuildingRow> families,
        string kind,
        Func<BuildingSettings, Building> create,
        Action<SceneObject, ShieldRow, Vector2> addShield) => families.Add<ShieldBuildingRow>(kind, (name, row) =>
    {
        BuildableTree tree = WorkingBuildingRecipe.Build(name, row, create(row.Settings));
        // Needs the finished body, so it follows Build. The foot is passed along because the
        // body's origin is usually the picture's middle: for a picture 2 m high it is (0, -1).
        addShield(tree.Body, row.Shield, row.Foot);
        return tree.Wrapper;
    });
}
