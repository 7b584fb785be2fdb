using System.Text.Json.Nodes;
using Ironwake.Data.Static;
using Ironwake.Engine.Assets;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Projectiles;

/// <summary>Makes every projectile known.</summary>
public static class ProjectileContent
{
    private const string Folder = "Projectiles";

    /// <summary>Aiming asks for a speed even where nothing flies.</summary>
    private static readonly ProjectileStats Beam = new() { MaxVelocityInMPerS = 1000 };

    public static void Register(AssetCatalogue assets)
    {
        foreach (ProjectileType type in Enum.GetValues<ProjectileType>())
        {
            Lazy<ProjectileRow> row = new(() => Read(type));
            assets.RegisterTemplate(
                PrefabFetcher.GetAddress(StaticPrefabKeys.Projectiles.GetKey(type)), () => ProjectileRecipe.Build(type, row.Value));
        }
    }

    /// <summary>What weapons usually give a projectile, with the changes of one weapon's row.</summary>
    /// <param name="type">None for a beam.</param>
    public static ProjectileStats FindStats(ProjectileType? type, JsonObject? changes = null)
    {
        ProjectileStats usual = type is { } known ? Read(known).Stats : Beam;
        return changes is null ? usual : ContentRows.Change(usual, changes);
    }

    private static ProjectileRow Read(ProjectileType type) => ContentRows.Read<ProjectileRow>(Folder, type.ToString());
}
