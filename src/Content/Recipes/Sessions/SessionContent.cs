using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;

namespace Ironwake.Content.Recipes.Sessions;

/// <summary>The templates of an online session.</summary>
internal static class SessionContent
{
    public static void Register(AssetCatalogue assets)
    {
        assets.RegisterTemplate(SynchedServerData.TemplateName, () => Build(SynchedServerData.TemplateName, new NetObject(), new SynchedServerData()));
    }

    private static SceneObject Build(string name, params SceneComponent[] components)
    {
        SceneObject root = new(name);
        foreach (SceneComponent component in components)
            root.AddComponent(component);
        return root;
    }
}
