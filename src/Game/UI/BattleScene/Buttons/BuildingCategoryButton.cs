using Ironwake.Buildables.Buildings;
using Ironwake.Tutorial.Highlighting;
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

/// <summary>The button of a category, as hotkeys and the tutorial see it.</summary>
public interface IBuildingCategoryButton : IButton
{
    BuildingCategory Category { get; }

    /// <summary>Whether it shows that its menu is open.</summary>
    bool IsActiveFeedbackVisible { set; }

    void TriggerClick();
}

/// <summary>Stands for a category of which the loadout has nothing.</summary>
public sealed class DummyBuildingCategoryButton : DummyButton, IBuildingCategoryButton
{
    public BuildingCategory Category => BuildingCategory.Factory;

    public bool IsActiveFeedbackVisible
    {
        set { }
    }
}

/// <summary>Stands where there is no button, and is never clicked.</summary>
public abstract class DummyButton : IButton
{
    public event EventHandler? Clicked
    {
        add { }
        remove { }
    }

    public void TriggerClick() { }

    public HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) =>
        throw new InvalidOperationException("There is no button to point at.");
}
