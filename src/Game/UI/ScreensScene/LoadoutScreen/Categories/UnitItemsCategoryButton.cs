using System.Collections.Specialized;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Categories;

/// <summary>The tab of the ships, or of the aircraft.</summary>
public sealed class UnitItemsCategoryButton : ItemCategoryButton
{
    protected override ItemFamily Family => ItemFamily.Units;

    protected override INotifyCollectionChanged NewOfFamily => Game.NewUnits.Items;

    protected override bool HasNewItems => Game.NewUnits.Items.Any(unit => ItemTypes.Of(unit) == ItemType);
}
