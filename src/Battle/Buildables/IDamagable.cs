using Ironwake.Engine;

namespace Ironwake.Buildables;

/// <summary>Something with health.</summary>
public interface IDamagable
{
    /// <summary>Raised after a hit has taken effect, also after the last one.</summary>
    event EventHandler<DamagedEventArgs>? Damaged;

    event EventHandler? HealthChanged;

    /// <summary>
    /// Raised once, when the health has gone. Also raised for a unit that leaves the battle unharmed: it still has health.
    /// </summary>
    event EventHandler<DestroyedEventArgs>? Destroyed;

    /// <summary>True while there is no health left.</summary>
    bool IsDestroyed { get; }

    float Health { get; }

    float MaxHealth { get; }

    /// <summary>The scene object that carries the thing.</summary>
    SceneObject StageObject { get; }

    /// <summary>Who did the last damage, if anybody is known.</summary>
    ITarget? LastDamagedSource { get; }

    /// <param name="ignoreImmuneStatus">True for what hurts also under a shield.</param>
    /// <param name="isAoeDamage">True for damage that an explosion does around itself.</param>
    void TakeDamage(float damageAmount, ITarget? damageSource, bool ignoreImmuneStatus = false, bool isAoeDamage = false);

    void Destroy();
}
