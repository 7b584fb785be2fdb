using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.Projectiles;

namespace Ironwake.PvP.Replication;

/// <summary>
/// Begins and ends the flight of a missile, rocket or nuke on the guest. It doesn't steer there: its pose comes by a
/// <see cref="NetTransform"/>.
/// </summary>
public sealed class PvPGuidedProjectile(ProjectileControllerBase projectile, ProjectileType type) : NetComponent
{
    private readonly NetVar<(ulong Shooter, byte Source)> _origin = new();
    private NetCall<Impact> _hit = null!;

    public static bool Steers(ProjectileType type) => StaticPrefabKeys.Projectiles.GetProjectileControllerType(type)
        is not (ProjectileControllerType.ProjectileController or ProjectileControllerType.BombController);

    /// <summary>On the host, before each spawn.</summary>
    public void NoteOrigin(ulong shooter, byte source) => _origin.Value = (shooter, source);

    /// <summary>On the guest. What has exploded leaves by itself, when its trail has faded.</summary>
    public void Release()
    {
        if (projectile.IsActiveAndAlive)
            projectile.RemoveFromScene();
    }

    protected override void RegisterNetwork(NetRegistry registry)
    {
        registry.Add(_origin);
        _hit = registry.ToGuests<Impact>(impact => impact.ShowOn(projectile));
        projectile.Pierced += OnImpact;
        projectile.Destroyed += OnImpact;
    }

    protected override void OnNetworkSpawn()
    {
        if (!IsGuest)
            return;

        PvPProjectileSpawner? shooter = NetSession.Current!.Objects!.Find(_origin.Value.Shooter)?.GetComponent<PvPProjectileSpawner>();
        if (shooter?.FindSource(_origin.Value.Source) is { } source && source.ProjectileType == type)
            source.ShowLaunch(projectile, Vector2.Zero);
    }

    private void OnImpact(object? sender, EventArgs e)
    {
        if (!IsHost)
            return;

        _hit.Send(Impact.Of(projectile));
        if (!projectile.IsActiveAndAlive)
            Object.Despawn(destroy: false);
    }
}
