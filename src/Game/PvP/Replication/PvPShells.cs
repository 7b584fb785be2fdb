using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Replication;

/// <summary>
/// Ends the shells, bullets and bombs on the guest. They are too many to be network objects, and fly there by themselves;
/// a number is all that ties each to the host's.
/// </summary>
public sealed class PvPShells : NetComponent
{
    /// <summary>Numbers go round. So many take two bytes each, and no flight lasts a round.</summary>
    private const int NumOfNumbers = 8192;

    /// <summary>On the host: the number of the present or last flight of each projectile.</summary>
    private readonly Dictionary<ProjectileControllerBase, int> _numbers = [];

    /// <summary>On the guest: what flies under each number.</summary>
    private readonly ProjectileControllerBase?[] _flying = new ProjectileControllerBase?[NumOfNumbers];

    private NetCall<(int Number, Impact Impact)> _hit = null!;
    private int _lastNumber;

    /// <summary>On the host: numbers a flight that has just begun.</summary>
    public int Follow(ProjectileControllerBase projectile)
    {
        if (!_numbers.ContainsKey(projectile))
        {
            projectile.Pierced += OnImpact;
            projectile.Destroyed += OnImpact;
        }

        return _numbers[projectile] = _lastNumber = (_lastNumber + 1) % NumOfNumbers;
    }

    /// <summary>On the guest: ties a flight to the host's.</summary>
    public void Remember(int number, ProjectileControllerBase projectile)
    {
        ref ProjectileControllerBase? place = ref PlaceOf(number);
        place?.RemoveFromScene();
        place = projectile;
    }

    protected override void RegisterNetwork(NetRegistry registry) => _hit = registry.ToGuests<(int Number, Impact Impact)>(ShowImpact);

    private ref ProjectileControllerBase? PlaceOf(int number)
    {
        if (number is < 0 or >= NumOfNumbers)
            throw new NetProtocolException($"No shell has the number {number}.");
        return ref _flying[number];
    }

    private void OnImpact(object? sender, EventArgs e)
    {
        ProjectileControllerBase projectile = (ProjectileControllerBase)sender!;
        if (IsHost)
            _hit.Send((_numbers[projectile], Impact.Of(projectile)));
    }

    private void ShowImpact((int Number, Impact Impact) hit)
    {
        ref ProjectileControllerBase? place = ref PlaceOf(hit.Number);
        if (place is not { } projectile)
            return;

        if (hit.Impact.Fate is not null)
            place = null;
        hit.Impact.ShowOn(projectile);
    }
}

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

/// <summary>What the host's projectile has met, and where.</summary>
/// <param name="Fate">None if it flies on.</param>
public readonly record struct Impact(ProjectileFate? Fate, NetPoint Place)
{
    public static Impact Of(ProjectileControllerBase projectile) => new(
        projectile.IsActiveAndAlive ? null : projectile.Fate, NetPoint.Of(projectile.Transform.Position2D));

    public void ShowOn(ProjectileControllerBase projectile)
    {
        if (!projectile.IsActiveAndAlive)
            return;

        if (Fate != ProjectileFate.Removed)
            projectile.Transform.Position2D = Place.Value;
        switch (Fate)
        {
            case null:
                projectile.ShowPiercing();
                break;
            case ProjectileFate.Exploded:
                projectile.DestroyProjectile();
                break;
            case ProjectileFate.Intercepted:
                projectile.DestroyByIntercept();
                break;
            case ProjectileFate.Removed:
                projectile.RemoveFromScene();
                break;
            default:
                throw new InvalidOperationException($"There is no fate {Fate}.");
        }
    }
}

/// <summary>A place or a velocity in some four bytes, to a 32nd of a metre.</summary>
public readonly record struct NetPoint(int X, int Y)
{
    private const float StepsInAMetre = 32;

    /// <summary>Nothing in a battle is further out, or faster.</summary>
    private static readonly Vector2 Limit = new(1000);

    public Vector2 Value => Vector2.Clamp(new Vector2(X, Y) / StepsInAMetre, -Limit, Limit);

    public static NetPoint Of(Vector2 value) => new((int)MathF.Round(value.X * StepsInAMetre), (int)MathF.Round(value.Y * StepsInAMetre));
}
