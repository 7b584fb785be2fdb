using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Content.Layouts.Screens.Profile;

/// <summary>The dialog in which players change their name.</summary>
internal sealed class NamePopupLayout
{
    private const int LongestName = 20;
    private const float PortraitSize = 96;

    public NamePopupLayout(SceneComponent parent)
    {
        Dialog dialog = new(parent, "NamePopup");
        dialog.AddTitle($"{ProfileLayout.Texts}NameTitle");
        CloseButton = dialog.AddClose(new CanvasGroupButton());

        RectTransform row = dialog.Body.AddRow("Name", Theme.CardGap);
        Image portrait = row.AddImage("Portrait").Sized(PortraitSize, PortraitSize);
        InputField field = row.AddTextInput("NameField", $"{ProfileLayout.Texts}NamePlaceholder").Growing();
        field.CharacterLimit = LongestName;

        CanvasGroupButton apply = dialog.Actions.AddPanelButton(new CanvasGroupButton(), "ApplyButton", $"{ProfileLayout.Texts}Apply", isPrimary: true);
        Popup = dialog.Root.AddComponent(new InputNamePopupPanelController
        {
            CharlieImage = portrait,
            InputField = field,
            ApplyButton = apply,
            ButtonLabel = apply.Caption().SceneObject,
            Spinner = apply.AddSpinner("Spinner", Theme.IconSize).SceneObject,
        });
    }

    public InputNamePopupPanelController Popup { get; }

    public CanvasGroupButton CloseButton { get; }
}
