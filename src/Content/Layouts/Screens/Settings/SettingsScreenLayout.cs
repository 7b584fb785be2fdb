using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Localisation;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.SettingsScreen;

namespace Ironwake.Content.Layouts.Screens.Settings;

/// <summary>The settings: four pages in the main column, and the player's account beside them.</summary>
internal static class SettingsScreenLayout
{
    public const string Texts = "UI/SettingsScreen/";

    private const float PageWidth = 960;
    private const float CopiedTimeInS = 1.5f;

    private static readonly Vector2[] Resolutions =
    [
        new(3840, 2160), new(3440, 1440), new(2560, 1600), new(2560, 1440), new(2560, 1080), new(1920, 1200), new(1920, 1080),
        new(1680, 1050), new(1600, 900), new(1440, 900), new(1366, 768), new(1280, 800), new(1280, 720), new(1024, 768),
        new(960, 540), new(640, 360),
    ];

    public static SettingsScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "SettingsScreen");
        Place place = frame.AddPlace(Skies.Dusk, new PlaceView { Light = (560, 640, 340), Skyline = "Wreckyards" });
        place.AddHull(StaticPrefabKeys.Hulls.Trident, x: 500, length: 760, facesLeft: true, isArmed: true);
        CancelButton back = frame.AddBack(new CancelButton());
        frame.AddTitle($"{Texts}Title");
        Label version = frame.HeaderRight.AddText("Version", Theme.Body);
        version.SceneObject.AddComponent(new VersionController { VersionText = version });

        Image game = AddPage(frame, "GameSettingsPanel");
        Image audio = AddPage(frame, "AudioPanel");
        Image video = AddPage(frame, "VideoPanel");
        Image account = frame.Side.AddColumnPanel("Account").Sized(Theme.SideColumnWidth, 0).Pin(Anchor.TopRight);
        RectTransform header = account.AddRow("Header");
        header.AddText("Heading", $"{Texts}AccountId", Theme.Heading).Growing();

        // Controls stand in the order in which they are named here.
        return frame.Attach(new SettingsScreenController
        {
            CancelButton = back,
            GameSettingsButton = AddTab(frame, "GameSettingsButton", "Game", "Anchor"),
            AudioButton = AddTab(frame, "AudioButton", "Audio", "Sound"),
            LanguageButton = AddTab(frame, "LanguageButton", "Video", "Display"),
            HotkeysButton = AddTab(frame, "HotkeysButton", "Hotkeys", "Keyboard"),
            ResetHotkeysButton = frame.ActionsRight.AddSecondaryButton(new CanvasGroupButton(), "ResetHotkeysButton", $"{Texts}ResetHotkeys", "Retry"),
            SaveButton = frame.AddPrimary(new SaveButton(), "SaveButton", $"{Texts}Save", "Tick"),

            GameSettingsPanel = game.SceneObject.AddComponent<Panel>(),
            DifficultyDropdown = game.AddDifficultyRow("Difficulty", $"{Texts}Difficulty"),
            ZoomSlider = game.AddLevelRow("ZoomSpeed", $"{Texts}ZoomSpeed"),
            ScrollSlider = game.AddLevelRow("ScrollSpeed", $"{Texts}ScrollSpeed"),
            ShowInGameHintsToggle = AddToggle(game, "Hints"),
            ShowToolTipsToggle = AddToggle(game, "ToolTips"),
            TurboToggle = AddToggle(game, "Turbo"),
            RichToggle = AddToggle(game, "Rich"),
            HecklesToggle = AddToggle(game, "Heckles"),
            OpenToChallengeToggle = AddToggle(game, "OpenToChallenge"),
            OpenToChallengeDiscordHint = AddDiscordHint(game),

            AudioPanel = audio.SceneObject.AddComponent<Panel>(),
            MasterVolumeSlider = AddVolume(audio, "MasterVolume"),
            MusicVolumeSlider = AddVolume(audio, "MusicVolume"),
            EffectVolumeSlider = AddVolume(audio, "EffectVolume"),
            AmbientVolumeSlider = AddVolume(audio, "AmbientVolume"),
            AlertVolumeSlider = AddVolume(audio, "AlertVolume"),
            InterfaceVolumeSlider = AddVolume(audio, "InterfaceVolume"),
            AltDroneSoundsToggle = AddToggle(audio, "AltDroneSounds"),

            VideoPanel = video.SceneObject.AddComponent<Panel>(),
            LanguageDropdown = video.AddDropdownRow(CreateLanguageDropdown(), "Language", $"{Texts}Language"),
            ResolutionDropdown = video.AddDropdownRow(CreateResolutionDropdown(), "Resolution", $"{Texts}Resolution"),
            FullScreenToggle = AddToggle(video, "FullScreen"),
            BorderlessWindowToggle = video.AddToggleRow("BorderlessWindow", TextKey.Common("BorderlessWindow")),
            VSyncToggle = AddToggle(video, "VSync"),

            HotkeysPanel = HotkeysLayout.Build(AddPage(frame, "HotkeysPanel")),

            AccountHelpRow = account.Transform,
            IdContainer = account.SceneObject,
            IdHighlight = header.AddText("IdHighlight", $"{Texts}Copied", Theme.Caption.In(Theme.Red)).Hidden().Arriving().SceneObject,
            IdHighlightTimeInS = CopiedTimeInS,
            IdButton = header.AddIconButton(new CanvasGroupButton(), "IdButton", "Copy", ButtonLooks.OnPanel),
            IdString = account.AddText("IdString", Theme.TileName.Verbatim()),
            RecoveryHelpText = account.AddText("RecoveryHelpText", Theme.Body.Minor()),
        });
    }

    private static Image AddPage(ScreenFrame frame, string id) =>
        frame.Main.AddColumnPanel(id, gap: 0).Sized(PageWidth, 0).Pin(Anchor.TopLeft).Arriving();

    private static CanvasGroupButton AddTab(ScreenFrame frame, string id, string name, string icon) =>
        frame.Actions.AddTabButton(new CanvasGroupButton(), id, $"{Texts}Tabs/{name}", icon);

    private static ToggleController AddToggle(Image page, string id) => page.AddToggleRow(id, Texts + id);

    private static FloatSliderController AddVolume(Image page, string id) => page.AddShareRow(id, Texts + id);

    private static SceneObject AddDiscordHint(Image page)
    {
        RectTransform hint = page.AddRect("DiscordHint").AsRow(padding: new Edges(Theme.Gap, Theme.SmallGap)).Fitted();
        hint.AddIcon("Link", Theme.TinyIconSize).Tinted(Theme.Minor);
        hint.AddText("Text", $"{Texts}DiscordHint", Theme.Body.Minor()).Growing();
        return hint.SceneObject;
    }

    private static ResolutionDropdown CreateResolutionDropdown()
    {
        Vector2 display = GameHost.Current.Window.DisplaySize;
        return new ResolutionDropdown { Resolutions = [.. Resolutions.Where(size => size.X <= display.X && size.Y <= display.Y)] };
    }

    /// <summary>Offers every language that has string tables.</summary>
    private static LanguageDropdown CreateLanguageDropdown()
    {
        IReadOnlyList<Locale> locales = GameHost.Current.Texts.Locales;
        return new LanguageDropdown
        {
            LanguageCodeNames = [.. locales.Select(locale => locale.Name)],
            LanguageNativeNames = [.. locales.Select(locale => locale.Culture.NativeName)],
            FlagSymbols = [.. locales.Select(_ => Elements.Icon("Flag"))],
        };
    }
}
