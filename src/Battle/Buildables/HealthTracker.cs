namespace Ironwake.Buildables;

/// <inheritdoc cref="IHealthTracker"/>
public sealed class HealthTracker(float maxHealth) : IHealthTracker
{
    /// <summary>The health of a thing whose construction has just begun.</summary>
    public const float MIN_HEALTH = 1;

    public event EventHandler? HealthChanged;

    public event EventHandler? HealthGone;

    public float Health { get; private set; } = maxHealth;

    public float MaxHealth { get; set; } = maxHealth;

    public HealthTrackerState State { private get; set; }

    public bool RemoveHealth(float amountToRemove)
    {
        if (!(amountToRemove > 0) || Health <= 0 || State == HealthTrackerState.Immutable)
            return false;

        SetHealth(Health - amountToRemove);
        return true;
    }

    public bool AddHealth(float amountToAdd)
    {
        if (!(amountToAdd > 0) || Health >= MaxHealth || State == HealthTrackerState.Immutable)
            return false;

        SetHealth(Health + amountToAdd);
        return true;
    }

    public void SetMinHealth() => SetHealth(MIN_HEALTH);

    public void SetHealth(float amount)
    {
        Health = Math.Max(0, Math.Min(amount, MaxHealth));
        if (Health == 0)
            HealthGone?.Invoke(this, EventArgs.Empty);

        HealthChanged?.Invoke(this, EventArgs.Empty);
    }

    public void OverrideHealth(float health) => Health = health;

    public void OverrideMaxHealth(float maxHealth) => MaxHealth = maxHealth;
}
