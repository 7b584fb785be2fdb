using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Makes every hull that has a row known, and its end with it.</summary>
public static class HullContent
{
    public const string Folder = "Hulls";

    public static void Register(AssetCatalogue assets)
    {
        foreach (string name in ContentRows.NamesIn(Folder))
        {
            string address = PrefabFetcher.GetAddress(new HullKey(name));
            Lazy<HullRow> row = new(() => ContentRows.Read<HullRow>(Folder, name));
            Template death = assets.RegisterTemplate($"{address}/Death", () => HullDeathRecipe.Build(name, row.Value));
            assets.RegisterTemplate(address, () => HullRecipe.Build(name, row.Value, death));
        }
    }
}
