using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Makes every hull that has a row known, with its end and its body kits.</summary>
public static class HullContent
{
    public const string Folder = "Hulls";

    public static HullRow Read(string name) => ContentRows.Read<HullRow>(Folder, name);

    public static void Register(AssetCatalogue assets)
    {
        foreach (string name in ContentRows.NamesIn(Folder))
        {
            string address = PrefabFetcher.GetAddress(new HullKey(name));
            Lazy<HullRow> row = new(() => Read(name));
            Lazy<HullLook> look = new(() => new HullLook(row.Value));
            Template death = assets.RegisterTemplate($"{address}/Death", () => HullDeathRecipe.Build(name, row.Value, look.Value));
            assets.RegisterTemplate(address, () => HullRecipe.Build(name, row.Value, look.Value, death));
        }

        BodykitRecipe.Register(assets);
    }
}
