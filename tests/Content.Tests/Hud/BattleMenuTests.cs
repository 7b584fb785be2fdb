using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions.Time;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Hud;

public sealed class BattleMenuTests : HudFixture
{
    private static float Speed => TimeIW.Instance.TimeScale;

    private static SettingsManager Settings => DataProvider.SettingsManager;

    [Fact]
    public void TheMenuStopsTimeAndTheCameraAndGivesBothBack()
    {
        Open();
        Driver.Click("FastForwardButton");
        Driver.Click("MainMenuButton");
        Hud.RightPanel.MainMenuManager.ShowMenu();
        Assert.Equal(0, Speed);
        Assert.False(Hud.NavigationButtons.OverviewButton.Enabled);

        Driver.Press(KeyCode.Escape);
        Assert.False(Hud.RightPanel.MainMenuManager.IsShown);
        Assert.Equal(2, Speed);
        Assert.True(Hud.NavigationButtons.OverviewButton.Enabled);

        Enemy.Destroy();
        Assert.Equal(1, Speed);
    }

    [Fact]
    public void ThePauseKeyShowsTheHiddenPauseButtonForAsLongAsItHolds()
    {
        Open();
        Assert.False(Driver.Shows("PauseButton"));

        Hud.RightPanel.SpeedComponents.PauseButton.TriggerClick();

        Assert.Equal(0, Speed);
        Assert.True(Driver.Shows("PauseButton"));

        Driver.Click("NormalSpeedButton");
        Assert.Equal((1, false), (Speed, Driver.Shows("PauseButton")));
    }

    [Fact]
    public void ARetryIsADefeatAndTheNextBattleRuns()
    {
        Open();
        Driver.Click("MainMenuButton");
        Assert.False(Driver.Shows("SkipTutorialButton"));
        Driver.Click("RetryButton");
        WaitForBattle();

        Assert.False(Game.LastBattleResult!.WasVictory);
        Assert.Equal(1, Speed);
    }

    [Fact]
    public void AVolumeIsHeardAtOnceAndKeptOnlyIfItIsSaved()
    {
        Open();
        float before = Settings.MasterVolume;

        OpenSettings();
        Assert.False(Driver.CanClick("SaveButton"));
        Driver.Slide("MasterVolume", 0);
        Assert.Equal((0, before), (Settings.EffectiveMasterVolume, Settings.MasterVolume));
        Driver.Click("CancelButton");
        Assert.Equal(before, Settings.EffectiveMasterVolume);

        OpenSettings();
        Assert.False(Driver.CanClick("SaveButton"));
        Driver.Slide("MusicVolume", 0);
        Driver.Click("SaveButton");
        Driver.Click("CancelButton");
        Assert.Equal((before, 0), (Settings.MasterVolume, Settings.MusicVolume));

        OpenSettings();
        Driver.Slide("MasterVolume", 0);
        Open();
        Assert.Equal(before, Settings.EffectiveMasterVolume);
    }

    [Fact]
    public void ADoubleClickInTheMenuChangesNothingBehindIt()
    {
        Open();
        Driver.Click("DefenceButton");
        Driver.Click(Keys.Buildings.ShipTurret.PrefabName);
        Driver.Click("MainMenuButton");
        Driver.Click("ResumeButton");
        Host.ClickAt(Host.Input.PointerPosition);
        Assert.NotEmpty(MarkedSlots);

        float before = Settings.EffectiveAlertVolume;
        Driver.Click("MainMenuButton");
        Driver.Hover("SettingsButton");
        Vector2 onASlider = Host.Input.PointerPosition - new Vector2(0, 20);
        Host.ClickAt(onASlider);
        Host.ClickAt(onASlider);
        Assert.Equal(before, Settings.EffectiveAlertVolume);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TooltipsObeyTheirSetting(bool isOn)
    {
        Settings.ShowToolTips = isOn;
        Open();

        Driver.Hover("FastForwardButton");
        Driver.Wait(1);

        Assert.Equal(isOn, Driver.Sees("Double speed"));
    }

    [Fact]
    public void TheMenuListsTheHullsBonus()
    {
        Game.PlayerLoadout.Hull = Keys.Hulls.Raptor;
        Open();
        Driver.Click("MainMenuButton");
        Driver.WaitFor("StatContainer(BuildRateDefense)");

        Assert.False(Driver.Shows("StatContainer(UnitDamage)"));
    }

    private void OpenSettings()
    {
        Driver.Click("MainMenuButton");
        Driver.Click("SettingsButton");
        Driver.WaitUntil(() => Driver.CanClick("CancelButton"), "the settings are open");
    }
}
