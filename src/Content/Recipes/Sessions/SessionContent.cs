/*
 * Registers the templates of an online session, each under the name that its own class declares. A
 * template is a function that makes a root object of that name and adds its components in the
 * order listed. The network manager refers to the player's template by name only, so both must use
 * the same constant.
 */
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Network;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Sessions;

/// <summary>The templates of an online session.</summary>
internal static class SessionContent
{
    public static void Register(AssetCatalogue assets)
    {
        Add(assets, UpdateRunner.ObjectName, () => [new UpdateRunner()]);
        Add(assets, IWNetworkManager.ObjectName, () => [CreateSession()]);
        Add(assets, ConnectionManager.ObjectName, () => [new ConnectionManager()]);
        Add(assets, SynchedServerData.TemplateName, () => [new NetObject(), new SynchedServerData()]);
        Add(assets, PersistentPlayer.TemplateName, () =>
        {
            (NetworkNameState name, NetworkAvatarGuidState avatar) = (new(), new());
            // Made beforehand because the player is given the very instances that are also added
            // to the object.
            return [new NetObject(), new PersistentPlayer(name, avatar), name, avatar];
        });
    }

    private static IWNetworkManager CreateSession() => new()
    {
        Config = { Approval = true, PlayerTemplate = PersistentPlayer.TemplateName, Scenes = { SceneNames.PvP_BATTLE_SCENE } },
    };

    /// <summary>
    /// Takes a function, not finished components, so that each object built gets new ones.
    /// </summary>
    private static void Add(AssetCatalogue assets, string name, Func<SceneComponent[]> createComponents) => assets.RegisterTemplate(name, () =>
    {
        SceneObject root = new(name);
        foreach (SceneComponent component in createComponents())
            root.AddComponent(component);
        return root;
    });
}
