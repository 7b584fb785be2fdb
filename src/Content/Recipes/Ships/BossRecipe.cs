/*
 * Makes a boss out of two things: a cruiser, which the rest of the game fights, and a ship, which
 * hangs below the cruiser's hull. Both public methods first build and place the ship, then search
 * it for the guns that the cruiser has to know. The hull's name is also the name of the ship's
 * row, so the two must match.
 */
using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>Makes the cruiser of a boss's hull, and puts the ship of the same name into it.</summary>
internal static class BossRecipe
{
    public static Cruiser CreateManOfWar(SceneObject hull, HullRow row, CruiserDeathExplosion death)
    {
        ManOfWarBossUnit unit = AddShip<ManOfWarBossUnit>(hull, row);
        // Expects exactly one laser barrel in the ship; none or a second one throws.
        return new ManOfWarBoss(row) { DeathPrefab = death, Unit = unit, Laser = FindBarrels<LaserBarrelController>(unit).Single() };
    }

    public static Cruiser CreateDerivoza(SceneObject hull, HullRow row, CruiserDeathExplosion death)
    {
        DerivozaUnit unit = AddShip<DerivozaUnit>(hull, row);
        return new DerivozaBoss(row) { DeathPrefab = death, Unit = unit, Miniguns = FindBarrels<ShellTurretBarrelController>(unit) };
    }

    private static TShip AddShip<TShip>(SceneObject hull, HullRow row) where TShip : ShipController
    {
        // The unit's row must be that of a ship, or the cast fails.
        ShipRow shipRow = (ShipRow)BuildableContent.Units.Read(hull.Name);
        SceneObject wrapper = BuildableContent.Units.Build(hull.Name, shipRow);
        hull.AddChild(wrapper);
        // Relative to the hull. With a spawn offset of 0.5 and an adjustment of 2, the ship lies
        // 1.5 below the water line's value. The aim points use this position, so it has to be set
        // before them.
        wrapper.Transform.LocalPosition = new Vector3(0, Constants.WATER_LINE + shipRow.Settings.YSpawnOffset - row.YAdjustmentInM, 0);

        // Whoever aims at the frame is to hit the ship.
        shipRow.AddAimPoints(hull, wrapper.Transform.Position2D);
        return wrapper.GetRequiredComponentInChildren<TShip>();
    }

    /// <summary>
    /// Inactive objects count too, so that guns which are switched off at this point aren't missed.
    /// </summary>
    private static List<TBarrel> FindBarrels<TBarrel>(ShipController ship) where TBarrel : BarrelController =>
        ship.SceneObject.GetComponentsInChildren<TBarrel>(includeInactive: true);
}
