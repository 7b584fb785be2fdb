namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>The shield of a <see cref="GrapheneBarrier"/>, whose health is that of its building.</summary>
public sealed class GrapheneSectorShieldController(ShieldSettings settings) : SectorShieldController(settings)
{
    public event EventHandler? ShieldDepleted;

    public event EventHandler? ShieldDamaged;

    public void SetShieldHealth(float amount) => HealthTracker.SetHealth(amount);

    protected override void OnHealthGone()
    {
        base.OnHealthGone();
        ShieldDepleted?.Invoke(this, EventArgs.Empty);
    }

    protected override void OnTakeDamage()
    {
        base.OnTakeDamage();
        ShieldDamaged?.Invoke(this, EventArgs.Empty);
    }
}
