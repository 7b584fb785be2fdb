using Ironwake.Content.Catalogue;
using Ironwake.Content.Layouts;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens.Online;
using Ironwake.Content.Layouts.Screens.Rounds;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Captains;
using Ironwake.Content.Recipes.Drones;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Content.Recipes.Sessions;
using Ironwake.Data;
using Ironwake.Data.BattleDialogue;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.GauntletInterstitial;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Content;

/// <summary>Everything that the game plays with.</summary>
public static class GameContent
{
    /// <summary>Gives a new host the game's layers and makes all content known to it. Nothing is loaded before it is needed.</summary>
    public static void Load(GameHost host)
    {
        PhysicsLayers.SetUp(host.Physics);
        host.Pointer.WorldLayers = PhysicsLayers.UnderPointer;

        StaticData.Initialise();
        PrefabCache.Clear();
        PrefabFactory.ClearPool();
        DisplayCatalogProvider.Reset();
        BattleDialogueDatabase.Reset();
        SceneNavigator.Reset();

        GameScenes.Register(host.Scenes);
        SpriteContent.Register(host.Assets);
        SoundContent.Register(host.Assets);
        HullContent.Register(host.Assets);
        BuilderDroneRecipe.Register(host.Assets);
        EffectContent.Register(host.Assets);
        CaptainRecipe.Register(host.Assets);
        host.Assets.RegisterTemplate(GauntletRewardReceptionView.Address, RewardReceptionLayout.Build);
        ProjectileContent.Register(host.Assets);
        BuildableContent.Register(host.Assets);
        Backdrop.Register(host.Assets);
        BattleScriptContent.Register(host.Assets);
        DisplayCatalogRecipe.Register(host.Assets);
        SessionContent.Register(host.Assets);
        DiscordLayouts.Register(host.Assets);
        host.Assets.Register(WebAddresses.Address, () => ContentRows.Read<WebAddresses>("", WebAddresses.Address));
        host.Assets.Register(BattleDialogueDatabase.Address, () => ContentRows.ReadText($"{BattleDialogueDatabase.Address}.csv"));

        host.Texts.AddFolder(Path.Combine(AppContext.BaseDirectory, "Content", "Strings"));
    }

    /// <summary>
    /// The first row of each family takes long to read, and the first screen needs them all. A program calls this after
    /// <see cref="Load"/>, so that other processors get that done while its window opens.
    /// </summary>
    public static Task WarmUpInBackground() => Task.WhenAll(
        ReadAheadAsync(BuildableContent.Buildings.Names, BuildableContent.Buildings.Read),
        ReadAheadAsync(BuildableContent.Units.Names, BuildableContent.Units.Read),
        ReadAheadAsync(ContentRows.NamesIn(HullContent.Folder).Take(1), HullContent.Read));

    private static Task ReadAheadAsync(IEnumerable<string> names, Func<string, object> read) => Task.Run(() =>
    {
        try
        {
            foreach (string name in names)
                read(name);
        }
        catch (InvalidDataException)
        {
            // Whoever needs the row will report it.
        }
    });
}
