using Ironwake.Buildables.Buildings;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Buttons.Filters;

namespace Ironwake.Tutorial.Steps.Clicks;

/// <summary>Lets the player open one category of the build menu, and then none.</summary>
public sealed class CategoryButtonStep(TutorialStepArgs args, IBuildingCategoryButton categoryButton, BuildingCategoryFilter permitter)
    : ExplanationClickStep(args, categoryButton)
{
    private readonly BuildingCategory _category = categoryButton.Category;

    protected override void OnStarted()
    {
        base.OnStarted();
        permitter.AllowSingleCategory(_category);
    }

    protected override void OnCompleted()
    {
        permitter.AllowNoCategories();
        base.OnCompleted();
    }
}
