using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.Utils;

namespace Ironwake.Scenes;

/// <summary>Runs the campaign's map, which opens over the menus. Its screen is initialised when it is first seen.</summary>
public sealed class MapSceneGod : OverlaySceneGod
{
    private bool _initialised;

    public required LevelsScreenController LevelsScreen { get; init; }

    /// <summary>One picture for each difficulty.</summary>
    public IReadOnlyList<Sprite> DifficultyIndicators { get; init; } = [];

    private static List<LevelInfo> Levels =>
        ScreensSceneGod.CreateLevelInfoStatic(StaticData.Levels, DataProvider.GameModel.CompletedLevels);

    /// <summary>The menus call this each time that they show the scene, the first time before its start-up.</summary>
    public void Reopen()
    {
        if (!_initialised)
            return;

        foreach (SideQuestButtonController button in LevelsScreen.SceneObject.GetComponentsInChildren<SideQuestButtonController>(includeInactive: true))
            button.RefreshCompletionState();
    }

    /// <summary>Shows progress that was merged in from the cloud.</summary>
    public async Task RefreshAfterModelChangeAsync()
    {
        if (!_initialised)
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

    protected override void OnFirstFrame() => StartUpAsync().Forget("Starting the map");

    private async Task StartUpAsync()
    {
        try
        {
            ScreensSceneGod menus = ScreensSceneGod.Instance ?? throw new InvalidOperationException("The menus aren't loaded.");
            await LevelsScreen.InitialiseAsync(menus, SoundPlayer, Levels, DataProvider.LockedInfo.NumOfLevelsUnlocked, DifficultyIndicators);
            if (!this.Exists())
                return;
            LevelsScreen.OnPresenting(null);
        }
        catch (Exception exception)
        {
            Log.Error($"[MapSceneGod] Levels screen init failed: {exception.Message}");
        }

        _initialised = true;
        SceneNavigator.SceneLoaded(SceneNames.MAP_SCENE);
    }
}
