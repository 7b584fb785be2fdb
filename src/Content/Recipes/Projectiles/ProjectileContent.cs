using Ironwake.Data.Static;
using Ironwake.Engine.Assets;
using Ironwake.Projectiles.Stats;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Projectiles;

/// <summary>Makes every projectile known.</summary>
public static class ProjectileContent
{
    private const string Folder = "Projectiles";

    public static void Register(AssetCatalogue assets)
    {
        foreach (ProjectileType type in Enum.GetValues<ProjectileType>())
        {
            Lazy<ProjectileRow> row = new(() => Read(type));
            assets.RegisterTemplate(
                PrefabFetcher.GetAddress(StaticPrefabKeys.Projectiles.GetKey(type)), () => ProjectileRecipe.Build(type, row.Value));
        }
    }

    /// <summary>What weapons usually give a projectile, to be changed by their rows.</summary>
    public static ProjectileStats FindStats(ProjectileType type) => Read(type).Stats;

    private static ProjectileRow Read(ProjectileType type) => ContentRows.Read<ProjectileRow>(Folder, type.ToString());
}
