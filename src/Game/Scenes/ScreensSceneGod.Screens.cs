using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes;

// Going from screen to screen. One is shown at a time.
public sealed partial class ScreensSceneGod
{
    private bool _hasSignaledSceneLoaded;

    /// <summary>Nothing before the first screen, and while a stage's story is told. An overlay may be covering it.</summary>
    public ScreenController? CurrentScreen { get; private set; }

    /// <summary>Each level with the hardest difficulty on which it was won.</summary>
    public static List<LevelInfo> CreateLevelInfoStatic(IReadOnlyList<Level> levels, IReadOnlyList<CompletedLevel> completedLevels) =>
        [.. levels.Select((level, i) => new LevelInfo(level.Num, completedLevels.ElementAtOrDefault(i)?.HardestDifficulty))];

    /// <summary>Closes an open overlay too. Only the trash talk is presented anew if it is the current screen already.</summary>
    public void GoToScreen(ScreenController destination, bool playDefaultMusic = true)
    {
        HideOverlays();
        if (destination == CurrentScreen)
        {
            ShowCurrentScreen();
            if (destination == TrashScreen)
                destination.OnPresenting(null);
            return;
        }

        if (CurrentScreen is not null)
            _soundPlayer.PlaySoundAsync(SoundKeys.UI.ScreenChange).Forget("The sound of a screen change");
        DismissCurrentScreen();

        CurrentScreen = destination;
        ShowCurrentScreen();
        destination.OnPresenting(null);
        GameHost.Current.Pointer.IgnoreRestOfDoubleClick();
        if (destination == HubScreen)
            PrefabFactory.StartLoadoutWarmupInBackground(Game).Forget("Warming up the loadout");

        if (!_hasSignaledSceneLoaded)
            SceneNavigator.SceneLoaded(SceneNames.SCREENS_SCENE);
        _hasSignaledSceneLoaded = true;

        if (playDefaultMusic)
            PlayMenuMusic();
    }

    public void GoToHomeScreen()
    {
        ProcessingPanel.IsActive = false;
        RestoreSingleCaptainPreview();
        GoToScreen(HomeScreen);
    }

    /// <summary>While an overlay is open this only closes it, and the screen beneath comes back.</summary>
    public void GotoHubScreen()
    {
        StepTimer timer = new("HUB_TIMING", "ScreensSceneGod.GotoHubScreen", "entry");
        if (FindVisibleOverlay() is { } overlay)
        {
            HideOverlays();
            EnableCamerasForOverlay();
            RestorePrimaryScreenAfterOverlayClose();
            timer.Record(overlay.Name == SceneNames.LOADOUT_SCENE ? "early_return_loadout_overlay_visible" : "early_return_map_overlay_visible");
            return;
        }

        RestoreSingleCaptainPreview();
        PlayMenuMusic();
        GoToScreen(HubScreen);
        timer.Record("after_go_to_screen_hub");
    }

    public void GotoShopScreen()
    {
        if (!ShopPanelScreen.IsInitialised)
            ShopPanelScreen.Initialise(this, _soundPlayer);

        CharacterOfCharlie?.IsActive = false;
        CameraOfCharacter.IsActive = true;
        CameraOfCaptains?.IsActive = true;
        GoToScreen(ShopPanelScreen);
        ShopPanelScreen.InitialiseCaptains();
    }

    public void GoToBodykitsShop()
    {
        GotoShopScreen();
        ShopPanelScreen.InitialiseBodykits();
    }

    public void GoToSettingsScreen() => GoToScreen(SettingsScreen);

    public void GoToChooseDifficultyScreen() => GoToScreen(ChooseDifficultyScreen);

    public void GoToSkirmishScreen()
    {
        if (!SkirmishScreen.IsInitialised)
            SkirmishScreen.Initialise(this, _soundPlayer);
        GoToScreen(SkirmishScreen);
    }

    public void GoToLimitedCapNoticeScreen()
    {
        if (LimitedCapNoticeScreen is null)
        {
            Log.Warning("[ScreensSceneGod] LimitedCapNoticeScreen is not assigned. Falling back to hub screen.");
            GotoHubScreen();
            return;
        }

        LimitedCapNoticeScreen.Initialise(this, _soundPlayer);
        GoToScreen(LimitedCapNoticeScreen);
    }

    /// <summary>The hub for a player who has fought before, else the home screen.</summary>
    public void GoToDefaultScreen()
    {
        if (Game.HasAttemptedTutorial || Game.NumOfLevelsCompleted > 0 || Game.LastBattleResult is not null || Game.HasFoughtOnline)
            GotoHubScreen();
        else
            GoToHomeScreen();
    }

    /// <summary>Hides the current screen with what belongs to it, for something that covers it. It stays presented.</summary>
    public void HideCurrentScreen()
    {
        CurrentScreen?.SceneObject.IsActive = false;
        HubScreen.PlayerInfoPanel.SceneObject.IsActive = false;
        SetHubHomeEnvironmentArtVisible(false);
    }

    private void PlayMenuMusic() => _musicPlayer?.PlayScreensSceneMusic().Forget("The menus' music");

    /// <summary>Shows the current screen with what belongs to it, but doesn't present it.</summary>
    private void ShowCurrentScreen()
    {
        CurrentScreen?.SceneObject.IsActive = true;
        HubScreen.PlayerInfoPanel.SceneObject.IsActive = CurrentScreen == HubScreen || CurrentScreen == ShopPanelScreen;
        SetHubHomeEnvironmentArtVisible(CurrentScreen == HomeScreen || CurrentScreen == HubScreen);
    }

    private void DismissCurrentScreen()
    {
        try
        {
            CurrentScreen?.OnDismissing();
        }
        catch (Exception exception)
        {
            Log.Error($"[ScreensSceneGod] OnDismissing failed for {CurrentScreen?.SceneObject.Name}: {exception}");
        }

        HideCurrentScreen();
        CurrentScreen = null;
    }
}
