using System.Collections.Specialized;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Categories;

/// <summary>The tab of one category of buildings.</summary>
public sealed class BuildingItemsCategoryButton : ItemCategoryButton
{
    protected override ItemFamily Family => ItemFamily.Buildings;

    protected override INotifyCollectionChanged NewOfFamily => Game.NewBuildings.Items;

    protected override bool HasNewItems => Game.NewBuildings.Items.Any(building => ItemTypes.Of(building) == ItemType);
}
