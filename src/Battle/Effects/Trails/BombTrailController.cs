using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects.Trails;

/// <summary>The look of a falling bomb.</summary>
public sealed class BombTrailController : SceneComponent, IProjectileTrail
{
    public required SpriteRenderer Glow { get; init; }

    /// <summary>The body of the bomb.</summary>
    public required SpriteRenderer Bullet { get; init; }

    public required TrailRenderer Trail { get; init; }

    public void Initialise() { }

    public void ShowAllEffects()
    {
        Glow.IsEnabled = true;
        Bullet.IsEnabled = true;
        Trail.Clear();
    }

    public void HideEffects()
    {
        Glow.IsEnabled = false;
        Bullet.IsEnabled = false;
    }
}
