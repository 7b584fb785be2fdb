using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Categories;

/// <summary>The row of tabs. Dragging along it opens one after the other.</summary>
public sealed class CategoryButtonsPanel : SceneComponent
{
    /// <summary>The greatest value of the slider that still means each tab.</summary>
    private static readonly float[] CategoryThresholds = [1.0f, 2.1f, 3.1f, 4.1f, 5.0f, 5.8f, 6.7f, 7.7f, 8.3f];

    private int _previousCategory;

    /// <summary>In the order of <see cref="ItemType"/>, from the hulls to the profile.</summary>
    public required IReadOnlyList<CategoryButton> Tabs { get; init; }

    public required Slider ChangeCategorySlider { get; init; }

    public void Initialise(LoadoutContext context, ItemPanelsController itemPanels)
    {
        foreach (CategoryButton tab in Tabs)
            tab.Initialise(context, itemPanels);
        ChangeCategorySlider.Changed += ChangeCategory;
    }

    public void AlignSliderForHullCategories() => Align(ItemType.Hull);

    public void AlignSliderForProfileCategory() => Align(ItemType.Profile);

    private void Align(ItemType itemType)
    {
        _previousCategory = (int)itemType;
        ChangeCategorySlider.SetSilently(CategoryThresholds[_previousCategory]);
    }

    private void ChangeCategory(float value)
    {
        int category = CategoryThresholds.Count(threshold => threshold < value);
        if (category == _previousCategory)
            return;

        _previousCategory = category;
        if (Tabs.ElementAtOrDefault(category) is { IsVisible: true, Enabled: true } tab)
            tab.OnClickedAction();
    }
}
