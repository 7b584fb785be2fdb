namespace Ironwake.Buildables;

/// <summary>Keeps a target's health.</summary>
public interface IHealthTracker
{
    /// <summary>Raised whenever the health is set, also to what it was.</summary>
    event EventHandler? HealthChanged;

    /// <summary>Raised when the health is set to nothing, before <see cref="HealthChanged"/>.</summary>
    event EventHandler? HealthGone;

    float Health { get; }

    float MaxHealth { get; set; }

    HealthTrackerState State { set; }

    /// <summary>False if nothing was taken: there was no health left, or none may be taken.</summary>
    bool RemoveHealth(float amountToRemove);

    /// <summary>False if nothing was added: the health is full, or none may be added.</summary>
    bool AddHealth(float amountToAdd);

    /// <summary>Sets the little health with which construction begins.</summary>
    void SetMinHealth();

    void SetHealth(float amount);

    /// <summary>Sets the health without a limit and without telling anybody.</summary>
    void OverrideHealth(float health);

    /// <summary>Sets the maximum and leaves the health as it is.</summary>
    void OverrideMaxHealth(float maxHealth);
}

/// <summary>Whether health can change.</summary>
public enum HealthTrackerState
{
    Mutable = 0,

    /// <summary>Neither damage nor repair has an effect.</summary>
    Immutable = 1,
}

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
