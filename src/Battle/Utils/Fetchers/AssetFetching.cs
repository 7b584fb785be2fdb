using Ironwake.Engine;
using Ironwake.Engine.Assets;

namespace Ironwake.Utils.Fetchers;

/// <summary>What the fetchers of single assets have in common.</summary>
internal static class AssetFetching
{
    /// <param name="what">What the failure's message calls the asset.</param>
    public static async Task<T> GetAsync<T>(string address, string what) where T : class
    {
        AssetHandle<T> load = await GameHost.Current.Assets.LoadAsync<T>(address).End;
        return load.Result ?? throw new ArgumentException($"Failed to retrieve {what}: {address}", load.Error);
    }
}

/// <summary>Finds the skies of battles.</summary>
public static class MaterialFetcher
{
    /// <summary>The template of everything that lies behind and below the ships under a sky.</summary>
    /// <param name="name">One of <see cref="Data.Static.SkyMaterials"/>.</param>
    public static Task<Template> GetMaterialAsync(string name) => AssetFetching.GetAsync<Template>(name, "material");
}
