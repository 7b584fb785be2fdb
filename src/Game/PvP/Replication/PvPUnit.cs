using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Utils;

namespace Ironwake.PvP.Replication;

/// <summary>Begins and ends the lives of a unit on the guest. Its pose comes by a <see cref="NetTransform"/>.</summary>
public abstract class PvPUnit(Unit unit, PvPPrefabFactory factory) : PvPBuildable(unit)
{
    private readonly NetVar<Origin> _origin = new();

    protected PvPPrefabFactory Factory { get; } = factory;

    /// <summary>On the host, before each spawn.</summary>
    public void NoteOrigin()
    {
        IFactory? maker = unit.FindFactory();
        _origin.Value = new Origin(unit.Faction, maker is null ? null : TargetId.Of(maker), NetPoint.Of(unit.Position), unit.VariantIndex);
    }

    public override void Release() => unit.RemoveFromScene();

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Add(_origin);
        unit.Deactivated += DespawnOnHost;
    }

    protected override void OnNetworkSpawn()
    {
        if (IsGuest)
            ShowStart(_origin.Value, Factory.CruiserOf(_origin.Value.Side));
    }

    private void ShowStart(Origin origin, Cruiser cruiser)
    {
        if (origin.Maker?.FindOn(cruiser) is Factory { UnitUnderConstruction: null } maker && maker.UnitWrapper?.Buildable.PrefabName == unit.PrefabName)
        {
            maker.StartUnit(unit);
            return;
        }

        bool isSatellite = unit.TargetType == TargetType.Satellite;
        unit.Rotation = cruiser.Rotation;
        unit.Position = origin.Position.Value;
        unit.Activate(new BuildableActivationArgs(cruiser, cruiser.CruiserSpecificFactories.EnemyCruiser, cruiser.CruiserSpecificFactories)
        {
            VariantIndex = origin.VariantIndex,
        });
        unit.StartConstruction();
        if (!isSatellite)
            cruiser.UnitMonitor.RegisterExternalUnit(unit);
    }

    /// <param name="Maker">The factory, if it comes from one.</param>
    private readonly record struct Origin(Faction Side, TargetId? Maker, NetPoint Position, int VariantIndex);
}

/// <summary>Gives the guest whether a ship sails, for its wake and its bobbing.</summary>
public sealed class PvPShipController(ShipController ship, PvPPrefabFactory factory) : PvPUnit(ship, factory)
{
    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Poll(() => ship.IsMoving, ShowMovement);
    }

    private void ShowMovement(bool isMoving)
    {
        if (isMoving)
            ship.StartMoving();
        else
            ship.StopMoving();
    }
}

/// <summary>Gives the guest an aircraft's banking, its dive, the wings of a satellite and the end of a wreck.</summary>
public sealed class PvPAircraftController(AircraftController aircraft, PvPPrefabFactory factory) : PvPUnit(aircraft, factory)
{
    private NetCall<NetPoint> _exploded = null!;
    private NetCall _hitSeabed = null!;

    /// <summary>A wreck on the seabed leaves by itself, when its smoke has cleared.</summary>
    public override void Release()
    {
        if (!aircraft.IsOnSeabed)
            base.Release();
    }

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Poll(() => aircraft.Frame, frame => aircraft.Frame = frame);
        registry.Poll(() => aircraft.IsInKamikazeMode ? aircraft.Faction : (Faction?)null, ShowDive);
        if (aircraft is DeathstarController deathstar)
            registry.Poll(() => deathstar.HasSpreadWings).Changed += (_, _) => deathstar.UnfoldWings();

        KamikazeController warhead = SceneObject.GetRequiredComponentInChildren<KamikazeController>();
        _exploded = registry.ToGuests<NetPoint>(place => warhead.ShowExplosion(new Vector3(place.Value, 0)));
        _hitSeabed = registry.ToGuests(aircraft.OnHitSeabed);
        warhead.Exploded += OnExploded;
        aircraft.HitSeabed += OnHitSeabed;
    }

    private void ShowDive(Faction? side)
    {
        if (side is { } divingSide)
            aircraft.Kamikaze(Factory.CruiserOf(Helper.GetOppositeFaction(divingSide)));
    }

    private void OnExploded(Vector3 place)
    {
        if (IsHost)
            _exploded.Send(NetPoint.Of(place.AsVector2()));
    }

    private void OnHitSeabed(object? sender, EventArgs e)
    {
        if (!IsHost)
            return;

        _hitSeabed.Send();
        Object.Despawn(destroy: false);
    }
}
