using System.Numerics;
using Ironwake.Buildables.Variants;
using Ironwake.Engine.Physics;

namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>A round shield.</summary>
public sealed class ShieldController(ShieldSettings settings) : Shield(settings)
{
    private const float HEALTH_BAR_Y_POSITION_MULTIPLIER = 1.2f;

    public required CircleShape CircleCollider { get; init; }

    public override TargetType TargetType => TargetType.Buildings;

    public override Vector2 Size => new(2 * Stats.ShieldRadiusInM);

    protected override Shape Collider => CircleCollider;

    public void Initialise(Faction faction)
    {
        BeginLife(faction);
        Resize();
    }

    public override void ApplyVariantStats(StatVariant variant)
    {
        base.ApplyVariantStats(variant);
        Resize();
    }

    private void Resize()
    {
        CircleCollider.Radius = Stats.ShieldRadiusInM;
        Visuals?.Transform.LocalScale = new Vector3(Scale);
        HealthBar?.Offset = new Vector2(0, Stats.ShieldRadiusInM * HEALTH_BAR_Y_POSITION_MULTIPLIER);
    }
}
