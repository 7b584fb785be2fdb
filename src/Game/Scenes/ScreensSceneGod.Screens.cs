using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.Utils;

namespace Ironwake.Scenes;

// Going from screen to screen.
public sealed partial class ScreensSceneGod
{
    private readonly ScreenStack _screens = new();
    private bool _hasSignaledSceneLoaded;

    /// <summary>Nothing before the first screen, and while a stage's story is told.</summary>
    public ScreenController? CurrentScreen => _screens.Current;

    /// <summary>Each level with the hardest difficulty on which it was won.</summary>
    public static List<LevelInfo> CreateLevelInfoStatic(IReadOnlyList<Level> levels, IReadOnlyList<CompletedLevel> completedLevels) =>
        [.. levels.Select((level, i) => new LevelInfo(level.Num, completedLevels.ElementAtOrDefault(i)?.HardestDifficulty))];

    /// <summary>Closes all other screens.</summary>
    public void GoToScreen(ScreenController destination) => Change(destination, _screens.Show);

    /// <summary>Opens a screen over the current one, to which <see cref="GoBack"/> leads again.</summary>
    public void OpenScreen(ScreenController destination) => Change(destination, _screens.Cover);

    /// <summary>Closes the current screen for the one beneath, or for the default one.</summary>
    public void GoBack()
    {
        if (CurrentScreen is { } screen)
            _screens.Close(screen);
        if (CurrentScreen is null)
            GoToDefaultScreen();
    }

    /// <summary>For a screen that is to be entered anew, or whose scene goes.</summary>
    public void CloseScreen(ScreenController screen) => _screens.Close(screen);

    public void GoToHomeScreen() => GoToScreen(HomeScreen);

    public void GotoHubScreen()
    {
        StepTimer timer = new("HUB_TIMING", "ScreensSceneGod.GotoHubScreen", "entry");
        GoToScreen(HubScreen);
        timer.Record("after_go_to_screen_hub");
    }

    public void GotoShopScreen() => OpenScreen(ShopPanelScreen);

    public void GoToBodykitsShop()
    {
        GotoShopScreen();
        ShopPanelScreen.InitialiseBodykits();
    }

    public void GoToSettingsScreen() => GoToScreen(SettingsScreen);

    public void GoToChooseDifficultyScreen() => GoToScreen(ChooseDifficultyScreen);

    public void GoToSkirmishScreen() => GoToScreen(SkirmishScreen);

    public void GoToLoadoutScreen(bool openProfile = false) => Overlays.GoToLoadoutScreenAsync(openProfile).Forget("Opening the loadout");

    public void GoToLevelsScreen() => Overlays.GoToLevelsScreenAsync().Forget("Opening the map");

    public void GoToLimitedCapNoticeScreen() => GoToScreen(LimitedCapNoticeScreen);

    /// <summary>The hub for a player who has fought before, else the home screen.</summary>
    public void GoToDefaultScreen()
    {
        if (Game.HasAttemptedTutorial || Game.NumOfLevelsCompleted > 0 || Game.LastBattleResult is not null)
            GotoHubScreen();
        else
            GoToHomeScreen();
    }

    /// <summary>For something that covers the menus and is no screen of theirs.</summary>
    public void HideCurrentScreen() => _screens.Hide();

    /// <summary>For when that is gone, or never came.</summary>
    public void RestorePrimaryScreenAfterOverlayClose()
    {
        if (CurrentScreen is null)
            GotoHubScreen();
        else
            _screens.Resume();
    }

    private void Change(ScreenController destination, Action<ScreenController> change)
    {
        if (!destination.IsInitialised)
            destination.Initialise(this, _soundPlayer);
        if (CurrentScreen is not null && CurrentScreen != destination)
            _soundPlayer.PlaySoundAsync(SoundKeys.UI.ScreenChange).Forget("The sound of a screen change");
        change(destination);
        if (_musicPlayer is not null)
            destination.PlayMusic(_musicPlayer);

        if (!_hasSignaledSceneLoaded)
            SceneNavigator.SceneLoaded(SceneNames.SCREENS_SCENE);
        _hasSignaledSceneLoaded = true;
    }
}
