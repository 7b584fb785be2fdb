using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Offensive;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Tactical;
using Ironwake.Buildables.Units;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Content.Recipes.Shields;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Audio;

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
