using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Content.Recipes.Buildables;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>Builds a building with weapons from its row.</summary>
internal static class TurretRecipe
{
    public static RowFamilies<BuildingRow> AddTurrets(this RowFamilies<BuildingRow> families) => families
        .Add<TurretRow>("turret", (name, row) => BuildableRecipe.Build(name, row, new TurretController(row.Settings)).Wrapper)
        .Add<TurretRow>("rocketLauncher", (name, row) => BuildableRecipe.Build(name, row, new RocketLauncherController(row.Settings)).Wrapper);
}
