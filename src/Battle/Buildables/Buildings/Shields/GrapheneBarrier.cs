using Ironwake.Engine;

namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>A wall. Building and shield are equally harmed at all times: repairs mend both, and they fall together.</summary>
public sealed class GrapheneBarrier(BuildingSettings settings) : ShieldBuilding<GrapheneSectorShieldController>(settings)
{
    public override TargetValue TargetValue => TargetValue.Low;

    public override bool IsBoostable => false;

    protected override void InitialiseShield()
    {
        Shield.Initialise(Faction, TargetType.Buildings);
        Shield.ShieldDepleted += OnShieldDepleted;
        Shield.ShieldDamaged += OnShieldDamaged;
        HealthChanged += OnHealthChanged;
    }

    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();

        // All hits go to the shield, so a hull that makes its buildings tougher must reach that too.
        Shield.MultiplyCapacity(HealthBoostable.BoostMultiplier);

        // A variant adds health only to an unharmed shield.
        OnHealthChanged(this, EventArgs.Empty);
    }

    protected override void EndLife()
    {
        Shield.ShieldDepleted -= OnShieldDepleted;
        Shield.ShieldDamaged -= OnShieldDamaged;
        HealthChanged -= OnHealthChanged;
        base.EndLife();
    }

    private void OnShieldDepleted(object? sender, EventArgs e) => Destroy(wasShotDown: true);

    private void OnShieldDamaged(object? sender, EventArgs e)
    {
        if (CheckMaxHealths())
            TakeDamage(Health - MaxHealth / Shield.MaxHealth * Shield.Health, EnemyCruiser, ignoreImmuneStatus: true);
    }

    private void OnHealthChanged(object? sender, EventArgs e)
    {
        if (CheckMaxHealths())
            Shield.SetShieldHealth(Shield.MaxHealth / MaxHealth * Health);
    }

    private bool CheckMaxHealths()
    {
        if (MaxHealth > 0 && Shield.MaxHealth > 0)
            return true;

        Log.Warning($"[GrapheneBarrier] Invalid max health. building.maxHealth={MaxHealth}, shield.maxHealth={Shield.MaxHealth}");
        return false;
    }
}
