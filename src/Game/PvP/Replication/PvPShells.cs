using Ironwake.Engine.Network;
using Ironwake.Projectiles;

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
