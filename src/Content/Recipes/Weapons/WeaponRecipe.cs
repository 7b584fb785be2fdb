using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;

namespace Ironwake.Content.Recipes.Weapons;

/// <summary>Puts weapons on buildings, ships and aircraft. Whatever carries one has to initialise it.</summary>
public static partial class WeaponRecipe
{
    /// <summary>Adds a whole weapon: its barrels, and what finds its targets.</summary>
    /// <param name="origin">From where the row measures, in the carrier's frame.</param>
    public static BarrelWrapper AddWeapon(this SceneObject carrier, WeaponRow row, Vector2 origin, int sortingLayer)
    {
        // Ranges count from the first barrel.
        Vector2 place = row.Barrels[0].Place;
        SceneObject weapon = carrier.AddChild(row.Name, origin + place);
        foreach (BarrelRow barrel in row.Barrels)
            weapon.AddBarrel(row, barrel, -place, sortingLayer);

        weapon.AddComponent(AddTargeting(weapon, row));
        BarrelWrapper wrapper = CreateWrapper(row.Aim);
        wrapper.MinAngleInDegrees = row.MinAngleInDegrees;
        wrapper.MaxAngleInDegrees = row.MaxAngleInDegrees;
        return weapon.AddComponent(wrapper);
    }

    private static BarrelWrapper CreateWrapper(WeaponAim aim) => aim switch
    {
        WeaponAim.Direct => new DirectFireBarrelWrapper(),
        WeaponAim.Leading => new LeadingDirectFireBarrelWrapper(),
        WeaponAim.Invisible => new InvisibleDirectFireBarrelWrapper(),
        WeaponAim.LowArc => new GravityAffectedBarrelWrapper(),
        WeaponAim.HighArc => new GravityAffectedBarrelWrapper { UseLowerArc = false },
        WeaponAim.Mortar => new MortarFireBarrelWrapper { UseLowerArc = false },
        WeaponAim.Stationary => new StationaryBarrelWrapper(),
        WeaponAim.RocketLauncher => new RocketLauncherBarrelWrapper(),
        WeaponAim.MissileLauncher => new MissileLauncherBarrelWrapper(),
        WeaponAim.Vertical => new VLSBarrelWrapper(),
        _ => throw new ArgumentOutOfRangeException(nameof(aim), aim, null),
    };

    private static TargetProcessorWrapper AddTargeting(SceneObject weapon, WeaponRow row)
    {
        switch (row.Targeting)
        {
            case WeaponTargeting.Proximity:
                AddCircleDetector(weapon, "Detector");
                return Create<ProximityTargetProcessorWrapper>(row);
            case WeaponTargeting.Ship:
                AddCircleDetector(weapon, "Detector");
                return Create<ShipTargetProcessorWrapper>(row);
            case WeaponTargeting.MinRange:
                AddCircleDetector(weapon, MinRangeProximityTargetProcessorWrapper.MAX_RANGE_DETECTOR_NAME);
                AddCircleDetector(weapon, MinRangeProximityTargetProcessorWrapper.MIN_RANGE_DETECTOR_NAME);
                return Create<MinRangeProximityTargetProcessorWrapper>(row);
            case WeaponTargeting.Square:
                AddDetector(weapon, "Detector", new BoxShape(new Vector2(2 * row.Turret.RangeInM)), new TargetDetectorController());
                return Create<SquareProximityTargetProcessorWrapper>(row);
            case WeaponTargeting.Manual:
                return Create<ManualProximityTargetProcessorWrapper>(row);
            case WeaponTargeting.Global:
                return new GlobalTargetProcessorWrapper();
            case WeaponTargeting.Static:
                return new StaticTargetProcessorWrapper();
            default:
                throw new ArgumentOutOfRangeException(nameof(row), row.Targeting, null);
        }
    }

    /// <summary>Adds a detector that sleeps until its owner gives it a radius and starts it.</summary>
    public static CircleTargetDetectorController AddCircleDetector(this SceneObject carrier, string name) =>
        AddDetector(carrier, name, new CircleShape(1), new CircleTargetDetectorController());

    private static TDetector AddDetector<TDetector>(SceneObject carrier, string name, Shape area, TDetector detector)
        where TDetector : TargetDetectorController
    {
        area.IsEnabled = false;
        SceneObject holder = carrier.AddChild(name);
        holder.AddComponent(area);
        return holder.AddComponent(detector);
    }

    private static TProcessor Create<TProcessor>(WeaponRow row) where TProcessor : ProximityTargetProcessorWrapper, new() =>
        new() { ConsiderUserChosenTarget = row.ConsiderUserChosenTarget, TargetRankerType = row.Ranker };
}
