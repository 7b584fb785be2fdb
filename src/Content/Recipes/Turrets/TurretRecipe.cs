using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Engine;

namespace Ironwake.Content.Recipes.Turrets;

/// <summary>Builds a building with weapons from its row.</summary>
internal static class TurretRecipe
{
    public static SceneObject Build(string name, TurretRow row) =>
        BuildableRecipe.Build(name, row, new TurretController(row.Settings)).Wrapper;

    public static SceneObject BuildRocketLauncher(string name, TurretRow row) =>
        BuildableRecipe.Build(name, row, new RocketLauncherController(row.Settings)).Wrapper;
}
