using Ironwake.Buildables.Buildings;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Filters;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Opens and closes the menu of one category.</summary>
public sealed class BuildingCategoryButton : CanvasGroupButton, IBuildingCategoryButton
{
    public required BuildingCategory Category { get; init; }

    public bool IsActiveFeedbackVisible
    {
        set => IsSelected = value;
    }

    public void Initialise(SingleSoundPlayer soundPlayer, UIManager uiManager, IBroadcastingFilter<BuildingCategory> enabledFilter)
    {
        Initialise(soundPlayer, () => uiManager.SelectBuildingGroup(Category));
        enabledFilter.PotentialMatchChange += (_, _) => Enabled = enabledFilter.IsMatch(Category);
        Enabled = enabledFilter.IsMatch(Category);
    }

    public void TriggerClick() => OnClicked();
}
