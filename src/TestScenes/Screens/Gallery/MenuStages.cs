using Ironwake.Scenes.BattleScene;

namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>Opens the game's real menus and battles for the gallery.</summary>
internal static class MenuStages
{
    /// <summary>Starts the game as a player does, and ends when the menus show their first screen.</summary>
    public static async Task<ScreensSceneGod> OpenMenusAsync(this GalleryStage stage)
    {
        await stage.LoadAsync(SceneNames.LANDING_SCENE);
        await stage.UntilAsync(() => ScreensSceneGod.Instance is { CurrentScreen: not null, OnlineBootstrapAttempted: true }, "the menus are ready");
        return ScreensSceneGod.Instance!;
    }

    /// <summary>In the mode that has been set, unless it is to be the tutorial. It ends when the cover is gone.</summary>
    public static async Task<BattleSceneGod> OpenBattleAsync(this GalleryStage stage, bool isTutorial = false)
    {
        await stage.LoadAsync(SceneNames.BATTLE_SCENE);
        BattleSceneGod.Instance!.IsTutorial = isTutorial;
        await stage.UntilAsync(() => BattleSceneGod.Instance is { IsReady: true, Vignette.SceneObject.IsActive: false }, "the battle is open");
        return BattleSceneGod.Instance!;
    }
}
