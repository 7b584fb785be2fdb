using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.UI.ScreensScene.SettingsScreen;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Content.Tests.Menus;

public sealed class SettingsScreenTests : MenusFixture
{
    private static SettingsModel Stored => Game.Settings;

    private static SettingsScreenController Screen => Menus.SettingsScreen;

    [Fact]
    public void EverySettingIsSavedAndIsThereAfterARestart()
    {
        Open();
        ChangeEverything();
        Player.Click("SaveButton");
        Assert.False(Player.CanClick("SaveButton"));
        Assert.Equal((WindowMode.Windowed, new Vector2(1280, 677), true), (Host.Window.Mode, Host.Screen.Size, Host.Window.HasVerticalSync));

        RestartGame();
        Player.Click("SettingsButton");

        Assert.Equal((Difficulty.Harder, 2, 9), (Stored.AIDifficulty, Stored.ZoomSpeedLevel, Stored.ScrollSpeedLevel));
        Assert.Equal(
            [0.1, 0.2, 0.3, 0.4, 0.6, 0.7],
            new[] { Stored.MasterVolume, Stored.MusicVolume, Stored.EffectVolume, Stored.AmbientVolume, Stored.AlertVolume, Stored.InterfaceVolume }
                .Select(volume => Math.Round(volume, 2)));
        Assert.Equal(
            (false, false, true, true, false, false, !new SettingsModel().AltDroneSounds),
            (Stored.ShowInGameHints, Stored.ShowToolTips, Stored.TurboMode, Stored.RichMode, Stored.HecklesAllowed, Stored.OpenToChallenge, Stored.AltDroneSounds));
        Assert.Equal((ScreenDisplayMode.Windowed, false, new Vector2(1280, 720), true), (Stored.DisplayMode, Stored.FullScreen, Stored.Resolution, Stored.VSync));
        Assert.Equal([KeyCode.P, KeyCode.P, KeyCode.P], [Game.Hotkeys.AirFactory, Game.Hotkeys.NukeLauncher, Game.Hotkeys.Frigate]);
        Assert.False(Player.CanClick("SaveButton"));
    }

    [Fact]
    public void LeavingThrowsEveryChangeAway()
    {
        Open();
        ChangeEverything();

        Player.Click("BackButton");
        Player.Click("SettingsButton");

        Assert.False(Player.CanClick("SaveButton"));
        Assert.Equal((Difficulty.Hard, KeyCode.W, true), (Stored.AIDifficulty, Game.Hotkeys.AirFactory, Stored.OpenToChallenge));
        Player.Press(KeyCode.K);
        Assert.EndsWith(" W", Player.TextOf("Slot2Row"));
    }

    [Fact]
    public void SaveIsOfferedOnlyWhileSomethingDiffers()
    {
        Open();
        Assert.False(Player.CanClick("SaveButton"));

        Player.Click("Turbo");
        Assert.True(Player.CanClick("SaveButton"));
        Player.Click("Turbo");
        Assert.False(Player.CanClick("SaveButton"));

        Player.Click("SettingsScreen/BackButton");
        DataProvider.SettingsManager.AIDifficulty = Difficulty.Harder;
        Player.Click("SettingsButton");
        Assert.Equal("Harder", Player.TextOf("Difficulty"));
    }

    [Fact]
    public void TheSystemsLanguageIsKeptUntilAnotherIsChosen()
    {
        Host.Texts.Select(Host.Texts.Locales.Single(locale => locale.Code == "de"));
        Open();
        Player.Press(KeyCode.Escape);
        Player.Click("SettingsButton");
        Player.Click("Turbo");
        Player.Click("SaveButton");
        Assert.Equal("German (de)", Stored.Language);

        Player.Click("LanguageButton");
        Player.Choose("Language", "English");
        Player.Click("SaveButton");
        RestartGame();
        Assert.Equal("English (en)", Stored.Language);
    }

    [Theory]
    [InlineData(ScreenDisplayMode.FullScreen, WindowMode.Exclusive, "FullScreen")]
    [InlineData(ScreenDisplayMode.BorderlessWindow, WindowMode.Borderless, "FullScreen", "SaveButton", "BorderlessWindow")]
    public void TheDisplayIsAsChosenLast(ScreenDisplayMode stored, WindowMode shown, params string[] clicks)
    {
        Open();
        Player.Click("LanguageButton");
        foreach (string toggle in clicks)
            Player.Click(toggle);
        Player.Click("SaveButton");

        Assert.Equal((stored, shown, shown == WindowMode.Borderless), (Stored.DisplayMode, Host.Window.Mode, Stored.FullScreen));
        Assert.False(Player.CanClick("SaveButton"));
    }

    [Fact]
    public void AWindowOfAnotherSizeStaysWhileTheDisplayIsAsBefore()
    {
        Open();
        Player.Click("LanguageButton");
        Player.Click("VSync");
        Player.Click("SaveButton");

        Assert.Equal((ScreenDisplayMode.BorderlessWindow, WindowMode.Windowed), (Stored.DisplayMode, Host.Window.Mode));
        Assert.Equal(Stored.VSync, Host.Window.HasVerticalSync);
    }

    [Fact]
    public void OnlyTheSelectedRowTakesKeys()
    {
        Game.Hotkeys.ToggleSpeed = KeyCode.Space;
        Open();
        Player.Click("HotkeysButton");

        Player.Click("OverviewRow");
        Player.Press(KeyCode.Q);
        Player.Press(KeyCode.W);
        Player.Press(KeyCode.LeftShift);
        Player.Click("UltrasRow");
        Player.Press(KeyCode.Alpha7);
        Player.Click("UltrasRow");
        Player.Press(KeyCode.B);
        Player.Click("UltrasRow");
        Player.Press(KeyCode.Escape);
        Player.Press(KeyCode.N);
        Player.Click("SaveButton");
        Assert.Equal((KeyCode.W, KeyCode.Alpha7), (Game.Hotkeys.Overview, Game.Hotkeys.Ultras));

        Player.Click("ResetHotkeysButton");
        Assert.Equal(KeyCode.W, Game.Hotkeys.Overview);
        Player.Click("SaveButton");
        Assert.Equivalent(HotkeysModel.CreateDefault(), Game.Hotkeys);
    }

    [Fact]
    public void AScrollSpeedThatCannotBeIsMended()
    {
        (Stored.ScrollSpeedLevel, Stored.ZoomSpeedLevel) = (10, 1);
        Open();
        Assert.Equal((7, 1), (Stored.ScrollSpeedLevel, Stored.ZoomSpeedLevel));
    }

    [Fact]
    public void AHandheldHasNoHotkeys()
    {
        Open();
        Screen.SystemInfo = Substitute.For<ISystemInfo>();
        Screen.SystemInfo.IsHandheld.Returns(true);

        Screen.ShowTab();

        Assert.False(Player.Shows("HotkeysButton"));
        Assert.True(Player.Shows("GameSettingsPanel"));
    }

    [Fact]
    public void TheAccountIsShownOnceThereIsOne()
    {
        Open();
        Assert.False(Player.Shows("IdButton"));
        Player.Click("OpenToChallenge");
        Game.DiscordUsername = "nelson";
        DiscordLinkStatus.RaiseLinked();
        Assert.False(Player.Shows("DiscordHint"));
        Assert.False(Screen.OpenToChallengeToggle!.IsChecked.Value);

        OnlineServices.Current = Substitute.For<IOnlineServices>();
        OnlineServices.Current.State.Returns(ServicesState.Initialised);
        OnlineServices.Current.SignIn.IsSignedIn.Returns(true);
        OnlineServices.Current.SignIn.PlayerId.Returns("0123456789abcdef0123456789abcdef");
        Screen.DisplayUserID();
        Player.Click("IdButton");

        Assert.Equal(Player.TextOf("IdString"), Host.Window.ClipboardText);
        Assert.True(Player.Sees("Copied"));
        Assert.Empty(ScreenLint.FindFaults(Host));
    }

    private void Open()
    {
        StartGame();
        Player.Click("SettingsButton");
    }

    private void ChangeEverything()
    {
        Player.Choose("Difficulty", "Harder");
        Player.Slide("ZoomSpeed", 0);
        Player.Slide("ScrollSpeed", 1);
        foreach (string toggle in (string[])["Hints", "ToolTips", "Turbo", "Rich", "Heckles", "OpenToChallenge", "AudioButton", "AltDroneSounds"])
            Player.Click(toggle);

        foreach ((string id, float share) in new[] { ("Master", 0.1f), ("Music", 0.2f), ("Effect", 0.3f), ("Ambient", 0.4f), ("Alert", 0.6f), ("Interface", 0.7f) })
            Player.Slide($"{id}Volume", share);

        Player.Click("LanguageButton");
        Assert.False(Player.CanClick("Resolution"));
        Player.Click("BorderlessWindow");
        Player.Choose("Resolution", "1280x720");
        foreach (string control in (string[])["VSync", "HotkeysButton", "Slot2Row"])
            Player.Click(control);
        Player.Press(KeyCode.P);
    }
}
