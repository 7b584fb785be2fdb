using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine.Network;
using Ironwake.Projectiles.Spawners.Beams;

namespace Ironwake.PvP.Replication;

/// <summary>Switches an ion beam on the guest, where it finds for itself what it touches.</summary>
public sealed class PvPIonBeamEmitter(IonBeamEmitter ion, BarrelController barrel) : NetComponent
{
    protected override void RegisterNetwork(NetRegistry registry) => registry.Poll(() => ion.IsFiring, Show);

    private void Show(bool isFiring)
    {
        if (isFiring && barrel.IsArmed)
            ion.StartFiring();
        else
            ion.StopFiring();
    }
}
