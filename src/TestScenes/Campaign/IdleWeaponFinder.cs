using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Targets.TargetFinders;
using static Ironwake.Data.Static.StaticPrefabKeys.Buildings;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>Finds weapons of either side that hurt nobody for a minute, though something that lies still is in reach all the while.</summary>
internal sealed class IdleWeaponFinder
{
    private const float PatienceInS = 60;

    /// <summary>For what takes longer than that to load.</summary>
    private const float PatienceInShots = 2;

    private readonly Cruiser _player;
    private readonly Cruiser _enemy;
    private Dictionary<IBuildable, float> _idleSince = [];

    public IdleWeaponFinder(Cruiser player, Cruiser enemy)
    {
        (_player, _enemy) = (player, enemy);
        foreach (Cruiser cruiser in (Cruiser[])[player, enemy])
        {
            ListenTo(cruiser);
            cruiser.BuildingStarted += (_, e) => ListenTo(e.StartedBuilding);
            cruiser.UnitMonitor.UnitStarted += (_, e) => ListenTo(e.StartedUnit);
        }
    }

    /// <summary>The name of the first one.</summary>
    public string? Found { get; private set; }

    /// <summary>Call it every few seconds.</summary>
    public void Look()
    {
        Dictionary<IBuildable, float> before = _idleSince;
        _idleSince = [];
        LookAt(_player, _enemy, before);
        LookAt(_enemy, _player, before);
    }

    private static IEnumerable<IBuildable> FindAll(Cruiser cruiser) => [.. cruiser.BuildingMonitor.AliveBuildings, .. cruiser.UnitMonitor.AliveUnits];

    private static bool CanHit(BarrelController barrel, ITarget target) =>
        barrel.IsArmed && barrel.TurretStats.AttackCapabilities.Contains(target.TargetType) && barrel.CanHit(target);

    private void LookAt(Cruiser own, Cruiser other, Dictionary<IBuildable, float> before)
    {
        float now = GameHost.Current.Clock.Time;
        List<ITarget> targets = [.. FindAll(other).Prepend<ITarget>(other).Where(target => target.Velocity == Vector2.Zero && TargetHitRules.IsWorthAShot(target))];

        // A coil may shoot down every rocket.
        foreach (IBuildable armed in FindAll(own).Where(armed => armed.PrefabName != RocketLauncher.PrefabName && armed.PrefabName != MissilePod.PrefabName))
        {
            if (armed.StageObject.GetComponentsInChildren<BarrelController>().Find(barrel => targets.Exists(target => CanHit(barrel, target))) is not { } gun)
                continue;

            _idleSince[armed] = before.GetValueOrDefault(armed, now);
            if (now - _idleSince[armed] > MathF.Max(PatienceInS, PatienceInShots / gun.TurretStats.MeanFireRatePerS))
                Found ??= armed.PrefabName;
        }
    }

    /// <summary>Also to its shield. A unit may be another's next life.</summary>
    private void ListenTo(ITarget target)
    {
        foreach (Target part in target.StageObject.GetComponentsInChildren<Target>(includeInactive: true))
        {
            part.Damaged -= OnDamaged;
            part.Damaged += OnDamaged;
        }
    }

    private void OnDamaged(object? sender, DamagedEventArgs e)
    {
        if (e.DamageSource is IBuildable attacker)
            _idleSince.Remove(attacker);
    }
}
