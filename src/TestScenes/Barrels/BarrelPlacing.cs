using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Weapons;

namespace Ironwake.Scenes.Test.Barrels;

/// <summary>Takes barrels off the buildings that own them.</summary>
internal static class BarrelPlacing
{
    /// <summary>The first barrel of a building's first weapon, with its pivot at the place.</summary>
    public static BarrelController PlaceBarrel(this Stage stage, BuildingKey building, float x, float y = 0)
    {
        WeaponRow weapon = BuildableContent.Buildings.Read(building.PrefabName).Weapons[0];
        BarrelRow barrel = weapon.Barrels[0];
        SceneObject holder = new(building.PrefabName);
        holder.AddBarrel(weapon, barrel, -new Vector2(barrel.XInM, barrel.YInM), SortingLayers.BUILDINGS);
        return stage.Place<BarrelController>(holder, x, y);
    }
}
