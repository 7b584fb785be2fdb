using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine.Network;
using Ironwake.Projectiles.Spawners.Beams;

namespace Ironwake.PvP.Replication;

/// <summary>Shows each strike of a coil on the guest.</summary>
public sealed class PvPLightningEmitter(LightningEmitter lightning, BarrelController barrel) : NetComponent
{
    private NetCall<NetPoint> _struck = null!;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        _struck = registry.ToGuests<NetPoint>(ShowStrike);
        lightning.Struck += OnStruck;
    }

    private void OnStruck(Vector2 end)
    {
        if (IsHost)
            _struck.Send(NetPoint.Of(end));
    }

    private void ShowStrike(NetPoint end)
    {
        if (barrel.IsArmed)
            lightning.ShowBeam(end.Value);
    }
}
