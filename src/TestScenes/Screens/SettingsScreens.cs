/*
 * Describes each settings page as a list of clicks, played from the game's first scene. Page puts
 * "SettingsButton" in front of them, so "Hotkeys" clicks SettingsButton, HotkeysButton and
 * OverviewRow in turn, while "Game" shows what the settings open with.
 */
using Ironwake.Content.Layouts;
using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>Every page of the settings, reached through the game's own menus.</summary>
internal sealed class SettingsScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Page("Game"),
        Page("Game/List", "Difficulty"),
        Page("Audio", "AudioButton"),
        Page("Video", "LanguageButton"),
        Page("Hotkeys", "HotkeysButton", "OverviewRow"),
    ];

    private static TestScene Page(string name, params string[] clicks) => Screen($"Settings/{name}", async stage =>
    {
        await stage.LoadAsync(GameScenes.First);
        await stage.ClickAsync(["SettingsButton", .. clicks]);
    });
}
