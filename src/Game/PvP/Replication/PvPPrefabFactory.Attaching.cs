using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Spawners.Beams;
using Ironwake.Utils;

namespace Ironwake.PvP.Replication;

// Which components a thing gets. Both devices attach the same ones in the same places, once for all its lives.
public sealed partial class PvPPrefabFactory
{
    private static NetObject Attach(ProjectileControllerBase projectile, ProjectileType type)
    {
        if (projectile.GetComponent<NetObject>() is { } known)
            return known;

        projectile.SceneObject.AddComponent(new PvPGuidedProjectile(projectile, type));
        projectile.SceneObject.AddComponent<NetTransform>();
        return projectile.SceneObject.AddComponent(new NetObject { Key = KeyOf(type) });
    }

    private static void AttachTo(BarrelController barrel)
    {
        SceneObject place = barrel.SceneObject;
        place.AddComponent(new PvPBarrelController(barrel));
        if (place.GetComponentInChildren<LaserEmitter>(includeInactive: true) is { } laser)
            place.AddComponent(new PvPLaserEmitter(laser, barrel));
        if (place.GetComponentInChildren<LightningEmitter>(includeInactive: true) is { } lightning)
            place.AddComponent(new PvPLightningEmitter(lightning, barrel));
        if (place.GetComponentInChildren<IonBeamEmitter>(includeInactive: true) is { } ion)
            place.AddComponent(new PvPIonBeamEmitter(ion, barrel));
    }

    private NetObject Attach(IBuildable buildable)
    {
        SceneObject body = buildable.StageObject;
        SceneObject root = body.GetComponentInInactiveParent<IBuildableWrapper<IBuildable>>().WrapperObject;
        if (root.GetComponent<NetObject>() is { } known)
            return known;

        body.AddComponent<PvPBuildable>(buildable switch
        {
            Factory factory => new PvPFactory(factory, this),
            Building building => new PvPBuilding(building, this),
            ShipController ship => new PvPShipController(ship, this),
            AircraftController aircraft => new PvPAircraftController(aircraft, this),
            _ => throw new ArgumentException($"{buildable} can't fight online.", nameof(buildable)),
        });

        // A ship only ever sails ahead.
        if (buildable is Unit)
            body.AddComponent(new NetTransform { SyncY = buildable is AircraftController, SyncRotation = buildable is AircraftController });

        foreach (Shield shield in body.GetComponentsInChildren<Shield>(includeInactive: true))
            shield.SceneObject.AddComponent(new PvPTarget(shield));
        body.GetComponentsInChildren<BarrelController>(includeInactive: true).ForEach(AttachTo);
        root.AddComponent(new PvPProjectileSpawner(body.GetComponentsInChildren<IProjectileSource>(includeInactive: true), this));
        return root.AddComponent(new NetObject { Key = _keys[buildable.PrefabName] });
    }
}
