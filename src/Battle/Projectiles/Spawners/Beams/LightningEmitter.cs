using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles.DamageAppliers;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Projectiles.Spawners.Beams;

/// <summary>Strikes once with every shot.</summary>
public class LightningEmitter : BeamEmitter
{
    private float _damage;

    /// <summary>Tells where the bolt ends.</summary>
    public event Action<Vector2>? Struck;

    public required LightningBolt LightningBolt { get; init; }

    /// <param name="damage">Done by each strike.</param>
    public void Initialise(ITargetFilter targetFilter, float damage, ITarget parent)
    {
        Initialise(targetFilter, parent);
        _damage = damage;
    }

    /// <summary>Shows a strike, without damage.</summary>
    public void ShowBeam(Vector2 end)
    {
        LightningBolt.Start = Muzzle;
        LightningBolt.End = end;
        LightningBolt.Trigger();
        AudioSource.Play(isSpatial: true, loop: false);
        Struck?.Invoke(end);
    }

    protected override void HandleCollision(BeamCollision collision)
    {
        ShowBeam(collision.CollisionPoint);
        collision.Target.TryTakeDamage(_damage, Parent);
    }
}
