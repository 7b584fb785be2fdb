using Ironwake.Buildables.Buildings;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>The button of a category, as hotkeys and the tutorial see it.</summary>
public interface IBuildingCategoryButton : IButton
{
    BuildingCategory Category { get; }

    /// <summary>Whether it shows that its menu is open.</summary>
    bool IsActiveFeedbackVisible { set; }

    void TriggerClick();
}
