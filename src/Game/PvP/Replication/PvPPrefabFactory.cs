using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Beams;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Replication;

/// <summary>
/// Makes network objects of the battle's own, by attaching components at their first spawn. The host spawns each life
/// that begins; the guest is handed an object of the same template, and of no other than the online tables hold.
/// </summary>
public sealed class PvPPrefabFactory(Cruiser left, Cruiser right, PvPShells shells) : IManagedDisposable
{
    private readonly NetTemplates _templates = NetSession.Current!.Config.Templates;
    private readonly List<string> _handledKeys = [];

    /// <summary>The online keys of buildings and units, by the names of their templates.</summary>
    private readonly Dictionary<string, string> _keys = [];

    public PvPShells Shells { get; } = shells;

    public Cruiser CruiserOf(Faction side) => side == Faction.Blues ? left : right;

    /// <summary>From now on a guest follows, and a host has spawned the cruisers.</summary>
    public void Begin()
    {
        foreach (BuildingKey key in PvPStaticPrefabKeys.PvPBuildings)
        {
            IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(key);
            AddBuildable(key, () => PrefabFactory.CreateBuilding(template));
            if (template.Buildable is SatelliteLauncherController { SatellitePrefab: var satellite })
                AddBuildable(new UnitKey(UnitCategory.Aircraft, satellite.Buildable.PrefabName), () => PrefabFactory.CreateUnit(satellite));
        }

        foreach (UnitKey key in PvPStaticPrefabKeys.PvPUnits)
            AddBuildable(key, () => FactoryProvider.UnitPools.GetPool(PrefabFactory.GetUnitWrapperPrefab(key).Buildable).TakeItem());

        foreach (ProjectileType type in Enum.GetValues<ProjectileType>().Where(PvPGuidedProjectile.Steers))
            Handle(KeyOf(type), () => Attach(PrefabFactory.TakeProjectile(type), type), thing => thing.GetComponent<PvPGuidedProjectile>()!.Release());

        AddCruiser(left);
        AddCruiser(right);
    }

    public void Spawn(IBuilding building)
    {
        NetObject thing = Attach(building);
        building.StageObject.GetRequiredComponent<PvPBuilding>().NotePlacement();
        thing.Spawn(destroyWithScene: true);
    }

    public void Spawn(IUnit unit)
    {
        NetObject thing = Attach(unit);
        unit.StageObject.GetRequiredComponent<PvPUnit>().NoteOrigin();
        thing.Spawn(destroyWithScene: true);
    }

    /// <param name="source">Which of the shooter's.</param>
    public void Spawn(ProjectileControllerBase projectile, ProjectileType type, ulong shooter, byte source)
    {
        NetObject thing = Attach(projectile, type);
        thing.GetComponent<PvPGuidedProjectile>()!.NoteOrigin(shooter, source);
        thing.Spawn(destroyWithScene: true);
    }

    public void DisposeManagedState() => _handledKeys.ForEach(_templates.RemoveHandler);

    private static string KeyOf(ProjectileType type) => new PvPPrefabKey(StaticPrefabKeys.Projectiles.GetKey(type)).PrefabPath;

    private void AddBuildable(PrefabKey key, Func<IBuildable> create)
    {
        _keys[key.PrefabName] = new PvPPrefabKey(key).PrefabPath;
        Handle(
            _keys[key.PrefabName],
            () => Attach(create()),
            thing => thing.SceneObject.GetRequiredComponentInChildren<PvPBuildable>().Release());
    }

    /// <summary>Both devices have made it already, from the match record.</summary>
    private void AddCruiser(Cruiser cruiser)
    {
        cruiser.SceneObject.AddComponent(new PvPCruiser(cruiser, this));
        NetObject thing = cruiser.SceneObject.AddComponent(new NetObject { Key = nameof(PvPCruiser) + cruiser.Faction });
        Handle(thing.Key!, () => thing.Id == NetObject.None ? thing : throw new NetProtocolException("A side has one cruiser."), _ => { });
        thing.Spawn(destroyWithScene: true);
    }

    private void Handle(string key, Func<NetObject> create, Action<NetObject> release)
    {
        _handledKeys.Add(key);
        _templates.SetHandler(key, new Handler(create, release));
    }

    // Both devices attach the same components in the same places, once for all lives of a thing.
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

    private sealed class Handler(Func<NetObject> create, Action<NetObject> release) : INetObjectHandler
    {
        public NetObject Create(ulong owner, Vector3 position, Rotation rotation) => create();

        public void Release(NetObject despawned) => release(despawned);
    }
}
