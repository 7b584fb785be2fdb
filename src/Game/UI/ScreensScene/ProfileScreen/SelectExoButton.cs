using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>Makes the captain who is looked at the player's, or says that he is.</summary>
public sealed class SelectExoButton : CanvasGroupButton
{
    public required SceneObject SelectText { get; init; }

    public required SceneObject SelectedObj { get; init; }

    protected override bool ToggleVisibility => true;

    public void SetSelectedState(bool isSelected)
    {
        SelectText.IsActive = !isSelected;
        SelectedObj.IsActive = isSelected;
    }
}
