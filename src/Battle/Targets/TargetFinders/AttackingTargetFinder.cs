using Ironwake.Buildables;

namespace Ironwake.Targets.TargetFinders;

/// <summary>Finds whoever damages its carrier, however far away, and loses them only when they are destroyed.</summary>
public sealed class AttackingTargetFinder : TargetFinder
{
    private readonly IDamagable _parentDamagable;
    private readonly ITargetFilter _targetFilter;

    public AttackingTargetFinder(IDamagable parentDamagable, ITargetFilter targetFilter)
    {
        _parentDamagable = parentDamagable;
        _targetFilter = targetFilter;
        _parentDamagable.Damaged += OnDamaged;
    }

    public override void DisposeManagedState()
    {
        _parentDamagable.Damaged -= OnDamaged;
        foreach (ITarget attacker in FoundTargets)
            attacker.Destroyed -= OnAttackerDestroyed;
    }

    private void OnDamaged(object? sender, DamagedEventArgs e)
    {
        if (e.DamageSource is not { IsDestroyed: false } attacker || HasFound(attacker) || !_targetFilter.IsMatch(attacker))
            return;

        attacker.Destroyed += OnAttackerDestroyed;
        ReportFound(attacker);
    }

    private void OnAttackerDestroyed(object? sender, DestroyedEventArgs e)
    {
        e.DestroyedTarget.Destroyed -= OnAttackerDestroyed;
        ReportLost(e.DestroyedTarget);
    }
}
