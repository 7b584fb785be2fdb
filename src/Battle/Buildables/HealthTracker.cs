namespace Ironwake.Buildables;

/// <summary>Whether health can change.</summary>
public enum HealthTrackerState
{
    Mutable = 0,

    /// <summary>Neither damage nor repair has an effect.</summary>
    Immutable = 1,
}

/// <summary>Keeps a target's health.</summary>
public sealed class HealthTracker(float maxHealth)
{
    /// <summary>The health of a thing whose construction has just begun.</summary>
    public const float MIN_HEALTH = 1;

    /// <summary>Raised whenever the health is set, also to what it was.</summary>
    public event EventHandler? HealthChanged;

    /// <summary>Raised when the health is set to nothing, before <see cref="HealthChanged"/>.</summary>
    public event EventHandler? HealthGone;

    public float Health { get; private set; } = maxHealth;

    public float MaxHealth { get; set; } = maxHealth;

    public HealthTrackerState State { private get; set; }

    /// <summary>False if nothing was taken: there was no health left, or none may be taken.</summary>
    public bool RemoveHealth(float amountToRemove)
    {
        if (!(amountToRemove > 0) || Health <= 0 || State == HealthTrackerState.Immutable)
            return false;

        SetHealth(Health - amountToRemove);
        return true;
    }

    /// <summary>False if nothing was added: the health is full, or none may be added.</summary>
    public bool AddHealth(float amountToAdd)
    {
        if (!(amountToAdd > 0) || Health >= MaxHealth || State == HealthTrackerState.Immutable)
            return false;

        SetHealth(Health + amountToAdd);
        return true;
    }

    /// <summary>Sets the little health with which construction begins.</summary>
    public void SetMinHealth() => SetHealth(MIN_HEALTH);

    public void SetHealth(float amount)
    {
        Health = Math.Max(0, Math.Min(amount, MaxHealth));
        if (Health == 0)
            HealthGone?.Invoke(this, EventArgs.Empty);

        HealthChanged?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>Sets the health without a limit and without telling anybody.</summary>
    public void OverrideHealth(float health) => Health = health;

    /// <summary>Sets the maximum and leaves the health as it is.</summary>
    public void OverrideMaxHealth(float maxHealth) => MaxHealth = maxHealth;
}
