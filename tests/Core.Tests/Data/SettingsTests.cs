using System.Globalization;
using System.Numerics;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Input;

namespace Ironwake.Tests.Data;

public sealed class SettingsTests
{
    [Theory]
    [InlineData("en-GB", false, KeyCode.Z)]
    [InlineData("", false, KeyCode.Z)]
    [InlineData("de-DE", true, KeyCode.Y)]
    public void DefaultsFollowTheSystemsLanguage(string culture, bool altDroneSounds, KeyCode playerCruiser)
    {
        CultureInfo before = CultureInfo.CurrentUICulture;
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(culture);
        try
        {
            Assert.Equal(altDroneSounds, new SettingsModel().AltDroneSounds);
            Assert.Equal(playerCruiser, new HotkeysModel().PlayerCruiser);
        }
        finally
        {
            CultureInfo.CurrentUICulture = before;
        }
    }

    [Fact]
    public void APlayersChoicesOutlastAReload()
    {
        SettingsModel settings = new() { OpenToChallenge = false, AIDifficulty = Difficulty.Easy };
        settings.OnLoaded();
        Assert.False(settings.OpenToChallenge);
    }

    [Theory]
    [InlineData(2560, 1440, ScreenDisplayMode.BorderlessWindow, 600)]
    [InlineData(639, 400, ScreenDisplayMode.Windowed, 640)]
    public void GraphicsAreSetUpOnceForTheScreen(int width, int height, ScreenDisplayMode mode, int windowWidth)
    {
        using GameHost host = new();
        host.Window = new NoWindow(host.Screen) { DisplaySize = new Vector2(width, height) };
        host.Screen.Resize(new Vector2(600, 400));
        SettingsModel settings = new();
        settings.InitialiseGraphicsSettings();
        Assert.Equal(new Vector2(width, height), settings.Resolution);
        Assert.Equal((mode, windowWidth), (settings.DisplayMode, host.Screen.Size.X));

        settings.VSync = true;
        settings.Resolution = new Vector2(1280.7f, 720);
        settings.InitialiseGraphicsSettings();
        Assert.True(settings.VSync);
        Assert.Equal(new Vector2(1280, 720), settings.Resolution);
    }

    [Fact]
    public void VolumesFollowTheSlidersUntilThePreviewEnds()
    {
        int numOfSaves = 0;
        int numOfChanges = 0;
        SettingsManager manager = new(new SettingsModel(), () => numOfSaves++);
        manager.SettingsSaved += (_, _) => numOfChanges++;

        manager.ClearVolumePreview();
        manager.SetVolumePreview(new VolumeSettingsSnapshot(0.1f, 0, 0, 0, 0, 0));
        Assert.Equal((0.1f, 0.5f), (manager.EffectiveMasterVolume, manager.MasterVolume));

        manager.ClearVolumePreview();
        Assert.Equal(0.5f, manager.EffectiveMasterVolume);
        manager.Save();
        Assert.Equal((1, 3), (numOfSaves, numOfChanges));
    }
}
