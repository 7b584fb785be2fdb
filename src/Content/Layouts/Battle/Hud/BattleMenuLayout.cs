using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.ScreensScene.SettingsScreen;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>The menu within a battle: a dialog with its buttons and the bonuses in force, and one with settings.</summary>
internal static class BattleMenuLayout
{
    private const float ButtonsWidth = 340;
    private const float ListHeight = 4 * Theme.SmallButtonHeight + 3 * Theme.Gap;
    private const float SettingsWidth = 1360;

    public static ModalMenuController AddTo(Scene scene, bool isOnline)
    {
        Canvas canvas = scene.AddCanvas("BattleMenu", ModalMenuController.MenuCanvasSortingOrder);
        Dialog menu = new(canvas, "MenuPage", Dialog.WideWidth);
        menu.AddTitle(Text(isOnline ? "Menu/OnlineTitle" : "Menu/Title"));
        menu.Actions.Hidden();

        RectTransform row = menu.Body.AddRow("Columns", Theme.ZoneGap, Anchor.TopLeft);
        return canvas.SceneObject.AddComponent(new ModalMenuController
        {
            ButtonsPanel = AddButtons(menu, row.AddColumn("Buttons").Sized(ButtonsWidth, 0)),
            PauseBonusStats = BonusListLayout.AddTo(row).Sized(0, ListHeight).Growing(),
            SettingsPanel = AddSettings(new Dialog(canvas, "SettingsPage", SettingsWidth)),
        });
    }

    private static MainMenuButtonsPanel AddButtons(Dialog dialog, RectTransform column)
    {
        return dialog.Root.AddComponent(new MainMenuButtonsPanel
        {
            ResumeButton = dialog.ClosesWith(Add("ResumeButton", "Play", isPrimary: true)),
            SettingsButton = Add("SettingsButton", "Settings"),
            RetryButton = Add("RetryButton", "Retry"),
            EndGameButton = Add("EndGameButton", "Flag"),
            SkipTutorialButton = Add("SkipTutorialButton", "Skip"),
        });

        CanvasGroupButton Add(string id, string icon, bool isPrimary = false) =>
            column.AddPanelButton(new CanvasGroupButton(), id, Text($"Menu/{id}"), icon, isPrimary);
    }

    private static InGameSettingsPanel AddSettings(Dialog dialog)
    {
        dialog.AddTitle(Text("Menu/SettingsButton"));
        RectTransform row = dialog.Body.AddRow("Columns", Theme.ZoneGap, Anchor.TopLeft);
        RectTransform sound = row.AddColumn("Sound", 0).Growing();
        RectTransform other = row.AddColumn("Other", 0).Growing();

        return dialog.Root.AddComponent(new InGameSettingsPanel
        {
            MasterVolumeSlider = AddVolume("MasterVolume"),
            MusicVolumeSlider = AddVolume("MusicVolume"),
            EffectVolumeSlider = AddVolume("EffectVolume"),
            AlertVolumeSlider = AddVolume("AlertVolume"),
            InterfaceVolumeSlider = AddVolume("InterfaceVolume"),
            AmbientVolumeSlider = AddVolume("AmbientVolume"),
            ZoomSlider = other.AddLevelRow("ZoomSpeed", Text("Settings/ZoomSpeed")),
            ScrollSlider = other.AddLevelRow("ScrollSpeed", Text("Settings/ScrollSpeed")),
            ShowToolTipsToggle = other.AddToggleRow("ShowToolTips", Text("Settings/ShowToolTips")),
            OpenToChallengeToggle = other.AddToggleRow("OpenToChallenge", Text("Settings/OpenToChallenge")),
            OpenToChallengeDiscordHint = AddHint(other),
            CancelButton = dialog.ClosesWith(dialog.Actions.AddPanelButton(new CanvasGroupButton(), "CancelButton", Text("Settings/Close"))),
            SaveButton = dialog.Actions.AddPanelButton(new CanvasGroupButton(), "SaveButton", Text("Settings/Save"), "Save", isPrimary: true),
        });

        FloatSliderController AddVolume(string id) => sound.AddShareRow(id, Text($"Settings/{id}"));
    }

    private static SceneObject AddHint(RectTransform column)
    {
        RectTransform hint = column.AddRect("DiscordHint").AsColumn(0, new Edges(Theme.Gap, 0)).Fitted();
        hint.AddText("Text", Text("Settings/DiscordHint"), Theme.Body.Minor());
        return hint.SceneObject;
    }
}
