using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;

namespace Ironwake.Content.Recipes.Projectiles;

/// <summary>Gives a projectile's trail the colours of the side that has fired it.</summary>
internal sealed class Tracer(ProjectileControllerBase projectile, TrailRenderer trail, TrailLook look) : SceneComponent
{
    protected override void OnEnabled() =>
        trail.Colours = projectile.Parent is { } shooter && SideLooks.IsOwn(shooter.Faction) ? look.OwnColours : look.EnemyColours;
}
