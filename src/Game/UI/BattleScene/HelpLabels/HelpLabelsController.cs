using Ironwake.UI.Panels;

namespace Ironwake.UI.BattleScene.HelpLabels;

/// <summary>The labels that explain the display, on a canvas of their own.</summary>
public sealed class HelpLabelsController : Panel
{
    public required Panel CruiserHealth { get; init; }

    public required Panel LeftBottom { get; init; }

    public required Panel BuildingCategories { get; init; }

    public required Panel RightBottom { get; init; }

    public required Panel Informator { get; init; }

    public required Panel BuildMenu { get; init; }

    /// <summary>Shows those that point at something which is there and has room beside it.</summary>
    public void Show(bool isSelectorShown, bool isInformatorShown)
    {
        Show();
        CruiserHealth.Show();
        LeftBottom.SceneObject.IsActive = !isInformatorShown;
        RightBottom.SceneObject.IsActive = !isInformatorShown;
        BuildingCategories.SceneObject.IsActive = !isSelectorShown && !isInformatorShown;
        BuildMenu.SceneObject.IsActive = isSelectorShown;
        Informator.SceneObject.IsActive = isInformatorShown;
    }
}
