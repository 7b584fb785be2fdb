namespace Ironwake.Effects.Trails;

/// <summary>What one sees of a flying projectile. After the impact only the fading trail is left.</summary>
public interface IProjectileTrail
{
    /// <summary>Called once on a new copy.</summary>
    void Initialise();

    void ShowAllEffects();

    void HideEffects();
}
