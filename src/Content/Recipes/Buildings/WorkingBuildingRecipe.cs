using Ironwake.Buildables.Buildings;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Engine;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>Builds a building that is at work from its completion on.</summary>
internal static class WorkingBuildingRecipe
{
    public const string EmittersName = "Emitters";

    /// <summary>Adds a family that needs nothing but its component.</summary>
    public static RowFamilies<BuildingRow> AddWorking<TRow>(this RowFamilies<BuildingRow> families, string kind, Func<TRow, Building> create)
        where TRow : WorkingBuildingRow =>
        families.Add<TRow>(kind, (name, row) => Build(name, row, create(row)).Wrapper);

    public static BuildableTree Build(string name, WorkingBuildingRow row, Building building)
    {
        BuildableTree tree = BuildableRecipe.Build(name, row, building);
        SceneObject emitters = tree.Body.AddEmitters(EmittersName, row);
        building.CompletedBuildable += (_, _) => emitters.IsActive = true;
        return tree;
    }
}
