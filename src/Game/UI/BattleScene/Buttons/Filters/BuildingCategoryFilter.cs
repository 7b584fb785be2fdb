using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Variants;
using Ironwake.UI.Filters;

namespace Ironwake.UI.BattleScene.Buttons.Filters;

/// <summary>The categories whose build menus may be opened. None, until it is told otherwise.</summary>
public sealed class BuildingCategoryFilter : IBroadcastingFilter<BuildingCategory>
{
    private bool _allowsAll;
    private BuildingCategory? _permittedCategory;

    public event EventHandler? PotentialMatchChange;

    public bool IsMatch(BuildingCategory element) => _allowsAll || element == _permittedCategory;

    public bool IsMatch(BuildingCategory element, VariantPrefab? variant) => IsMatch(element);

    public void AllowAllCategories() => Allow(all: true, null);

    public void AllowSingleCategory(BuildingCategory category) => Allow(all: false, category);

    public void AllowNoCategories() => Allow(all: false, null);

    private void Allow(bool all, BuildingCategory? category)
    {
        _allowsAll = all;
        _permittedCategory = category;
        PotentialMatchChange?.Invoke(this, EventArgs.Empty);
    }
}
