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
