using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles;

namespace Ironwake.Effects.Shields;

/// <summary>Shows where a shield is hit, and lets its cells fall when it breaks. It sits beside the shield's shape.</summary>
public sealed class ShieldEffects(ITarget shield, ShieldMesh mesh, ShieldField field, ParticleSystem shards) : SceneComponent
{
    private const float ShardSpinInDegreesPerS = 100;
    private const float ShardSpeedInMPerS = 1.6f;
    private const float ShardLifetimeInS = 1.1f;

    private Vector2? _lastContact;

    protected override void OnEnabled()
    {
        shield.Damaged += OnDamaged;
        shield.Destroyed += OnBroken;
    }

    protected override void OnDisabled()
    {
        shield.Damaged -= OnDamaged;
        shield.Destroyed -= OnBroken;
    }

    protected override void OnContactEnter(Shape other)
    {
        if (other.SceneObject.GetComponent<ProjectileControllerBase>()?.Parent is { } shooter && shooter.Faction != shield.Faction)
            _lastContact = other.Transform.Position2D;
    }

    private void OnDamaged(object? sender, DamagedEventArgs e)
    {
        // Beams make no contact, and come straight from the shooter.
        if ((_lastContact ?? e.DamageSource?.Position) is { } place)
            field.ShowHit(place);
        _lastContact = null;
    }

    private void OnBroken(object? sender, DestroyedEventArgs e)
    {
        for (int i = 0; i < mesh.Cells.Count; i++)
        {
            float chance = LookRandom.Range(0f, 1f);
            ShieldMesh.Cell cell = mesh.Cells[i];
            Vector2 place = field.Transform.TransformPoint(cell.Place);
            shards.Emit(new ParticleStart(
                place,
                (place - shield.Position) / mesh.Arc.RadiusInM * ShardSpeedInMPerS * chance,
                ShardLifetimeInS * (0.3f + chance),
                cell.SizeInM,
                shards.Settings.Colour,
                SpinInDegreesPerS: LookRandom.Range(-ShardSpinInDegreesPerS, ShardSpinInDegreesPerS)));
        }
    }
}
