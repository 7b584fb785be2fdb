using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>
/// Builds the body kits. The shop says which hull a kit fits, and the kit is two pictures drawn over that hull:
/// "Bodykit007" adds to its outline, and "Bodykit007Paint" is its paint and lights.
/// </summary>
internal static class BodykitRecipe
{
    public static void Register(AssetCatalogue assets)
    {
        foreach (BodykitData kit in StaticData.Bodykits)
            assets.RegisterTemplate(AddressOf(kit), () => Build(kit));
    }

    /// <summary>The looks of a hull's wreck in each kit that fits it: the outline, then the paint.</summary>
    public static IReadOnlyList<BodykitWreck> FindWrecks(HullType hullType) =>
        [.. StaticData.Bodykits.Where(kit => kit.CruiserType == hullType).Select(FindWreck)];

    private static BodykitWreck FindWreck(BodykitData kit)
    {
        Bodykit look = GameHost.Current.Assets.Load<Template>(AddressOf(kit)).Root.GetRequiredComponent<Bodykit>();
        return new BodykitWreck(kit.Index, [look.BodykitImage!, look.Paintwork!]);
    }

    private static SceneObject Build(BodykitData kit)
    {
        string name = StaticPrefabKeys.BodyKits.GetBodykitKey(kit.Index).PrefabName;
        HullRow hull = HullContent.Read(kit.CruiserType.ToString());
        SceneObject template = new(name);
        template.AddComponent(new Bodykit
        {
            CruiserType = kit.CruiserType,
            BodykitImage = HullLook.Stack(hull, hull.Picture, $"Bodykits/{name}"),
            Paintwork = HullLook.Stack(hull, $"Bodykits/{name}Paint"),
        });
        return template;
    }

    private static string AddressOf(BodykitData kit) =>
        PrefabFetcher.GetAddress(StaticPrefabKeys.BodyKits.GetBodykitKey(kit.Index));
}
