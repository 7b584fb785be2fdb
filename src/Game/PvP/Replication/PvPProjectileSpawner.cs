using Ironwake.Engine.Network;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Replication;

/// <summary>Repeats the launches of one building or unit on the guest, from its own muzzles and with its own sounds.</summary>
/// <param name="sources">In the order of the tree, which is the same on both devices.</param>
public sealed class PvPProjectileSpawner(IReadOnlyList<IProjectileSource> sources, PvPPrefabFactory factory) : NetComponent
{
    private NetCall<(byte Source, int Number, NetPoint Velocity)> _launched = null!;

    /// <summary>Nothing for a weapon that the guest is only about to arm.</summary>
    public IProjectileSource? FindSource(byte index) => sources.ElementAtOrDefault(index) is { IsPrepared: true } source ? source : null;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        _launched = registry.ToGuests<(byte Source, int Number, NetPoint Velocity)>(ShowLaunch);
        foreach ((int index, IProjectileSource source) in sources.Index())
            source.Launched += projectile => OnLaunched(projectile, (byte)index);
    }

    private void OnLaunched(ProjectileControllerBase projectile, byte source)
    {
        if (!IsHost)
            return;

        if (PvPGuidedProjectile.Steers(sources[source].ProjectileType))
            factory.Spawn(projectile, sources[source].ProjectileType, Object.Id, source);
        else
            _launched.Send((source, factory.Shells.Follow(projectile), NetPoint.Of(projectile.Velocity)));
    }

    private void ShowLaunch((byte Source, int Number, NetPoint Velocity) launch)
    {
        if (FindSource(launch.Source) is not { } source)
            return;

        ProjectileControllerBase projectile = PrefabFactory.TakeProjectile(source.ProjectileType);
        source.ShowLaunch(projectile, launch.Velocity.Value);
        factory.Shells.Remember(launch.Number, projectile);
    }
}
