using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes.Test.Small;

/// <summary>Loads the first templates as the game's start does, and says when.</summary>
internal sealed class PrefabCacheTestGod : SceneComponent
{
    protected override void OnFirstFrame() => LoadAsync().Forget("Loading the templates");

    private static async Task LoadAsync()
    {
        Log.Information("About to load the world :D");
        await PrefabCache.CreatePrefabCacheAsync();
        Log.Information("Finished loading the world :)");
    }
}
