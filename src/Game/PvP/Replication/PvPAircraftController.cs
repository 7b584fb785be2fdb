using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Utils;

namespace Ironwake.PvP.Replication;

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
