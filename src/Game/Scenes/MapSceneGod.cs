/*
 * Sets up the campaign's map and keeps its levels current. The base class calls Prepare at each
 * opening, but the screen is initialised once; later progress arrives through
 * RefreshAfterModelChangeAsync. Both take their levels from the same property.
 */
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.LevelsScreen;

namespace Ironwake.Scenes;

/// <summary>Runs the campaign's map, which opens over the menus.</summary>
public sealed class MapSceneGod : OverlaySceneGod
{
    public required LevelsScreenController LevelsScreen { get; init; }

    public override OverlayScreenController Screen => LevelsScreen;

    /// <summary>One picture for each difficulty.</summary>
    public IReadOnlyList<Sprite> DifficultyIndicators { get; init; } = [];

    /// <summary>
    /// Built anew at each read from the levels completed so far, so a caller gets the progress of
    /// that moment.
    /// </summary>
    private static List<LevelInfo> Levels =>
        ScreensSceneGod.CreateLevelInfoStatic(StaticData.Levels, DataProvider.GameModel.CompletedLevels);

    /// <summary>Shows progress that was merged in from the cloud.</summary>
    public async Task RefreshAfterModelChangeAsync()
    {
        // Nothing to refresh yet: the first opening will read the merged progress itself.
        if (!LevelsScreen.IsInitialised)
            return;

        try
        {
            await LevelsScreen.RefreshLevelDataAsync(SoundPlayer, Levels, DataProvider.LockedInfo.NumOfLevelsUnlocked, DifficultyIndicators);
        }
        catch (Exception exception)
        {
            Log.Error($"[MapSceneGod] RefreshAfterModelChange failed: {exception.Message}");
        }
    }

    protected override void Prepare(ScreensSceneGod menus)
    {
        if (!LevelsScreen.IsInitialised)
        {
            // Not awaited, as Prepare is synchronous; the base class may therefore open the screen
            // while this is still loading.
            LevelsScreen.InitialiseAsync(menus, SoundPlayer, Levels, DataProvider.LockedInfo.NumOfLevelsUnlocked, DifficultyIndicators)
                .Forget("[MapSceneGod] Levels screen init failed");
        }
    }
}
