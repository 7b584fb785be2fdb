using System.Collections.Specialized;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Categories;

/// <summary>The tab of the hulls.</summary>
public sealed class HullItemsCategoryButton : ItemCategoryButton
{
    protected override ItemFamily Family => ItemFamily.Hulls;

    protected override INotifyCollectionChanged NewOfFamily => Game.NewHulls.Items;

    protected override bool HasNewItems => Game.NewHulls.Items.Count > 0;
}
