using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Says in which list a building or unit stands.</summary>
public static class ItemTypes
{
    public static ItemType Of(BuildingKey building) => building.BuildingCategory switch
    {
        BuildingCategory.Factory => ItemType.Factory,
        BuildingCategory.Defence => ItemType.Defense,
        BuildingCategory.Offence => ItemType.Offensive,
        BuildingCategory.Tactical => ItemType.Tactical,
        BuildingCategory.Ultra => ItemType.Ultra,
        _ => throw new ArgumentException($"Unknown building category: {building.BuildingCategory}"),
    };

    public static ItemType Of(UnitKey unit) => unit.UnitCategory switch
    {
        UnitCategory.Naval => ItemType.Ship,
        UnitCategory.Aircraft => ItemType.Aircraft,
        _ => throw new ArgumentException($"Unsupported unit category: {unit.UnitCategory}"),
    };
}
