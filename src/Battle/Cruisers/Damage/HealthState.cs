namespace Ironwake.Cruisers.Damage;

/// <summary>How a damagable looks to the player.</summary>
public enum HealthState
{
    FullHealth = 0,
    SlightlyDamaged = 1,
    Damaged = 2,
    SeverelyDamaged = 3,
    NoHealth = 4,
}
