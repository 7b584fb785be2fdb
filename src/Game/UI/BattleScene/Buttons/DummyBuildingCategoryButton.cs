using Ironwake.Buildables.Buildings;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Stands for a category of which the loadout has nothing.</summary>
public sealed class DummyBuildingCategoryButton : DummyButton, IBuildingCategoryButton
{
    public BuildingCategory Category => BuildingCategory.Factory;

    public bool IsActiveFeedbackVisible
    {
        set { }
    }
}
