using Ironwake.Engine;

namespace Ironwake.Utils.Fetchers;

/// <summary>Finds the skies of battles.</summary>
public static class MaterialFetcher
{
    /// <summary>The template of everything that lies behind and below the ships under a sky.</summary>
    /// <param name="name">One of <see cref="Data.Static.SkyMaterials"/>.</param>
    public static Task<Template> GetMaterialAsync(string name) => AssetFetching.GetAsync<Template>(name, "material");
}
